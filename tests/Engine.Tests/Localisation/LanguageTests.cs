/*
 * Checks how a term becomes text in the chosen language. One test writes JSON texts into the
 * host's data folder and reads them through its own Language; the other uses the host's language
 * and watches labels in a running scene. The host made for a test owns folder and preferences, and
 * Dispose ends it.
 */
namespace Engine.Tests.Localisation;

public sealed class LanguageTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_missing_text_falls_back_to_English()
    {
        var folder = host.App.Files.DataFolder;
        host.App.Files.Write(Path.Combine(folder, "texts", "en", "one.json"), """{"both": "yes"}""");
        host.App.Files.Write(Path.Combine(folder, "texts", "en", "two.json"), """{"english": "only"}""");
        host.App.Files.Write(Path.Combine(folder, "texts", "de", "one.json"), """{"both": "ja", "empty": ""}""");
        host.App.Files.Write(Path.Combine(folder, "texts", "ja", "one.json"), """{"other": "無"}""");
        // The predicate refuses the one Japanese text, so "ja" is listed below with Enabled false.
        var language = new Language(new(folder), host.App.Preferences, text => text != "無");
        Assert.Equal("en", language.Code);
        Assert.Equal("yes", language.Translate("both"));
        Assert.Equal("ja", language.Translate("both", "de"));

        language.Code = "de";
        Assert.Equal("German", language.Name);
        Assert.Equal("only", language.Translate("english"));
        Assert.Null(language.Translate("english", fallBack: false));
        // An empty text counts as a translation and comes back as "", whereas an unknown term
        // gives null.
        Assert.Equal("", language.Translate("empty"));
        Assert.Null(language.Translate("nowhere"));
        // An unknown language falls back to English, not to the chosen German, which would give
        // "ja".
        Assert.Equal("yes", language.Translate("both", "xx"));
        Assert.Equal([("de", true), ("en", true), ("ja", false)], language.All.Select(l => (l.Code, l.Enabled)));
        // The next start speaks the chosen language.
        Assert.Equal("de", new Language(new(folder), host.App.Preferences, text => text != "無").Code);
    }

    [Fact]
    public void Labels_follow_the_language_even_when_they_were_hidden()
    {
        var language = host.App.Language;
        language.Code = "eo";
        var (shown, hidden) = (new Label(), new Label());
        var text = new LocalisedLabel { Term = "test/greeting" };
        var hiddenObject = new SceneObject("Hidden") { Components = [hidden, new LocalisedLabel { Term = "test/greeting" }] };
        host.Frame(0.1);
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Shown") { Components = [shown, text] });
        host.App.Scenes.Lasting.Root.Add(hiddenObject);
        text.Set("Param0", "Ana");
        Assert.Equal("Saluton, Ana!", shown.Text);

        hiddenObject.Active = false;
        var shownAtChange = "";
        // This handler reads the label during the event, so labels must already have changed when
        // it runs.
        language.Changed += () => shownAtChange = shown.Text;
        language.Code = "la";
        Assert.Equal("Salve, Ana!", shownAtChange);
        // An inactive label keeps its old text until it is activated, and a parameter that was not
        // set stays in its braces.
        Assert.Equal("Saluton, {Param0}!", hidden.Text);
        hiddenObject.Active = true;
        Assert.Equal("Salve, {Param0}!", hidden.Text);

        text.Term = "test/unknown";
        Assert.Equal("test/unknown", shown.Text);
    }
}
