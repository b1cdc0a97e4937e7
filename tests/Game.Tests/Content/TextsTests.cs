/*
 * Compares the text tables of each language with the English ones and tests them against the fonts
 * and some line break rules. The tables are read once from JSON files, grouped by the name of
 * their folder, and the same folder names feed the first two theories, so a new language is
 * covered there by itself. The break rules are listed by hand for the languages that have one.
 */
using System.Text.RegularExpressions;
using Engine;
using Newtonsoft.Json;

namespace Tiles.Tests;

public partial class TextsTests
{
    // A term that stands in two files of a language stops here, with its name.
    static readonly Dictionary<string, Dictionary<string, string>> tables = ContentFiles.Find("texts", "*.json")
        .GroupBy(path => Path.GetFileName(Path.GetDirectoryName(path))!)
        .ToDictionary(language => language.Key, language => language.SelectMany(Read).ToDictionary());

    public static TheoryData<string> Languages => [.. tables.Keys];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_language_has_all_terms_with_the_parameters_and_tags_of_the_english_texts(string language)
    {
        // English is compared with itself too, which still finds its blank texts.
        var (english, texts) = (tables["en"], tables[language]);

        Assert.Equal([], english.Keys.Except(texts.Keys));
        Assert.Equal([], texts.Keys.Except(english.Keys));
        Assert.All(texts, term =>
        {
            Assert.False(string.IsNullOrWhiteSpace(term.Value));
            Assert.Equal(FindMarks(english[term.Key]), FindMarks(term.Value));
        });
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void The_fonts_have_every_letter(string language)
    {
        foreach (var font in (Font[])[Font.Bold, Font.ExtraBold])
        {
            var label = new Label { Font = font };
            Assert.All(tables[language], term => Assert.Equal("", label.Missing(term.Value)));
        }
    }

    /// <summary>
    /// The patterns look for an ordinary space at a forbidden place; a no-break space there passes.
    /// In Polish, "w domu" with an ordinary space fails, as the single letter could end a line.
    /// </summary>
    [Theory]
    [InlineData("de", " %|[^\u00A0]…")]
    [InlineData("es", " %")]
    [InlineData("fr", " [!?:;%»]")]
    [InlineData("pl", @"(?<!\S)\w ")]
    [InlineData("ru", @" [%—]|(?<!\S)\w ")]
    public void Marks_never_begin_a_line_and_single_letters_never_end_one(string language, string breaks) =>
        Assert.All(tables[language], term => Assert.DoesNotMatch(breaks, term.Value));

    static Dictionary<string, string> Read(string path) => JsonConvert.DeserializeObject<Dictionary<string, string>>(File.ReadAllText(path))!;

    /// <summary>
    /// Sorted, because a translation may change the order of the marks but not their number: "{a}
    /// of {b}" agrees with "{b}: {a}".
    /// </summary>
    static IEnumerable<string> FindMarks(string text) => Marks().Matches(text).Select(mark => mark.Value).Order();

    [GeneratedRegex("""\{\[?\w+\]?\}|<[^>]+>""")]
    private static partial Regex Marks();
}
