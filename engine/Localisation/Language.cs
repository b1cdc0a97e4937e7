namespace Engine;

/// <summary>The player's language and the texts in it.</summary>
public sealed class Language
{
    internal Language(Content content, Preferences preferences) => _ = (content, preferences);

    /// <summary>Setting it stores the choice and refreshes every localised label.</summary>
    public string Code { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public string Name => throw new NotImplementedException();

    public IReadOnlyList<LanguageInfo> All => throw new NotImplementedException();

    public event Action? Changed;

    /// <summary>The text of a term; a missing one falls back to English.</summary>
    public string? Translate(string term, string? code = null, bool fallBack = true) => throw new NotImplementedException();

    public Sprite? Picture(string name) => throw new NotImplementedException();

    public void ClearCache() => Changed?.Invoke();
}
