using Engine;

namespace Tiles;

/// <summary>Keeps the picture beside it the flag of the player's language.</summary>
public sealed class LanguageFlag : Component
{
    protected override void OnEnabled()
    {
        App.Current.Language.Changed += Show;
        Show();
    }

    protected override void OnDisabled() => App.Current.Language.Changed -= Show;

    void Show()
    {
        var language = App.Current.Language;
        Object.Get<Image>()!.Sprite = language.Picture(language.Translate("change_language/language_flag") ?? "");
    }
}
