/*
 * Builds a button that shows a language's name and flag and reports the language's code when
 * tapped. SetLanguage has to come first, as until then Language is empty and a tap would report an
 * empty code. SetState changes nothing but the ground.
 */
using Engine;

namespace Tiles;

/// <summary>One language with its flag, named in itself.</summary>
public sealed class LanguageButton : Component
{
    static readonly Sprite Chosen = Art.Button("pick");

    public static readonly Template<LanguageButton> Template = new(button =>
    {
        var o = Pieces.Button("Language", ButtonStyle.Paper, new(404, 140), button.HandleClick,
            new("Flag") { Box = { Anchors = Anchors.Left, Size = new(66, 66), Position = new(28, 4) }, Components = [button.countryFlag = new()] },
            Texts.Place(button.name = Texts.On(ButtonStyle.Paper, 40), null, Anchors.Fill, new(-128, -20), new(36, 4)));
        o.Add(button);
        return o;
    });

    Label name = null!;
    Image countryFlag = null!;

    public event Action<string>? OnClick;

    public string Language { get; private set; } = "";

    /// <summary>
    /// Looks the name up in the given language, not the current one. Where a text is missing the
    /// code stands in: "de" without a name reads "de", and its flag is looked up as "de".
    /// </summary>
    public void SetLanguage(string code)
    {
        var texts = App.Current.Language;
        Language = code;
        name.Text = texts.Translate("change_language/language_name", code) ?? code;
        countryFlag.Sprite = texts.Picture(texts.Translate("change_language/language_flag", code) ?? code);
    }

    /// <summary>Only one language looks chosen, also while another one is still in use.</summary>
    public void SetState(LanguageButtonStates state) => Object.Get<ButtonLook>()!.SetGround(
        state is LanguageButtonStates.Selected or LanguageButtonStates.SelectedAndCurrent ? Chosen : ButtonStyle.Paper.Ground);

    void HandleClick() => OnClick?.Invoke(Language);
}
