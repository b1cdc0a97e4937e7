using System.Globalization;

namespace Engine;

/// <summary>
/// The player's language and the texts in it. Each language is a folder, with a file from terms to texts for each
/// area of the game.
/// </summary>
public sealed class Language
{
    const string Key = "language";
    const string English = "en";

    readonly Content content;
    readonly Preferences preferences;
    readonly Func<string, bool> canDraw;
    readonly Dictionary<string, Dictionary<string, string>> texts = [];
    readonly Dictionary<string, Sprite> pictures = [];
    string code;

    internal Language(Content content, Preferences preferences, Func<string, bool> canDraw)
    {
        (this.content, this.preferences, this.canDraw) = (content, preferences, canDraw);
        code = preferences.Get(Key, English)!;
        // One that is odd, or that this build has no more.
        if (!content.Names($"texts/{code}").Any()) code = English;
    }

    /// <summary>Setting it stores the choice and refreshes every localised label.</summary>
    public string Code
    {
        get => code;
        set
        {
            if (code == value) return;
            code = value;
            preferences.Set(Key, value);
            preferences.Save();
            Relabelling.Raise();
            Changed.Raise();
        }
    }

    /// <summary>In English.</summary>
    public string Name => NameOf(code);

    /// <summary>Disabled ones have letters that no font here can draw.</summary>
    public IReadOnlyList<LanguageInfo> All =>
    [
        .. content.Names("texts").Select(path => path.Split('/')[0]).Distinct()
            .Select(c => new LanguageInfo(c, NameOf(c), Texts(c).Values.All(canDraw))),
    ];

    /// <summary>Raised after every localised label shows the new language.</summary>
    public event Action? Changed;

    internal event Action? Relabelling;

    /// <summary>The text of a term; a missing one falls back to English.</summary>
    public string? Translate(string term, string? code = null, bool fallBack = true)
    {
        if (Texts(code ?? this.code).TryGetValue(term, out var text)) return text;
        return fallBack ? Texts(English).GetValueOrDefault(term) : null;
    }

    /// <summary>A picture that belongs to a language, as its flag.</summary>
    public Sprite? Picture(string name)
    {
        if (pictures.TryGetValue(name, out var picture)) return picture;
        var path = $"art/flags/{name}";
        return content.Has(path) ? pictures[name] = Sprite.Svg(path, 96, 64) : null;
    }

    /// <summary>Lets go of the texts and pictures of other languages.</summary>
    public void ClearCache()
    {
        foreach (var other in texts.Keys.Where(c => c != code && c != English).ToList()) texts.Remove(other);
        pictures.Clear();
    }

    Dictionary<string, string> Texts(string code)
    {
        if (texts.TryGetValue(code, out var known)) return known;
        var all = new Dictionary<string, string>();
        foreach (var area in content.Names($"texts/{code}"))
        {
            foreach (var (term, text) in FlatJson.Read(content.Text($"texts/{code}/{area}")!, reader => reader.Value as string)) all[term] = text;
        }

        return texts[code] = all;
    }

    static string NameOf(string code)
    {
        try
        {
            return CultureInfo.GetCultureInfo(code).EnglishName;
        }
        catch (CultureNotFoundException)
        {
            return code;
        }
    }
}
