/*
 * Checks how bundles, zip archives of trees, records, pictures and texts, turn into templates and
 * data objects, and what becomes of faulty content. The constructor registers the types that the
 * JSON may name with a new host. A test then packs its files with Open, which writes them to disk
 * and opens them through that host, and asks the bundle for things by type and name. The same host
 * shows, clicks and draws what a template creates, and its log tells why something was refused. A
 * type has to be registered before the Find or Load that needs it.
 */
using System.Numerics;
using System.Text;

namespace Engine.Tests;

public sealed class BundleTests : IDisposable
{
    /// <summary>
    /// Tests reach the children by position: 0 is the label, 1 the button and 2 the inactive one,
    /// so a new child belongs at the end.
    /// </summary>
    const string Notice = """
        {"name": "Notice", "box": {"size": [800, 600]}, "components": [{"type": "Notice", "title": "title"}, {"type": "HitArea"}], "children": [
          {"id": "title", "box": {"anchors": "Top", "size": [700, 100]}, "components": [{"type": "Label", "text": "Hello", "size": 60}]},
          {"name": "Ok", "box": {"anchors": "Bottom", "size": [200, 100]}, "components": [{"type": "Image", "sprite": "green"}, {"type": "Button", "clicked": "OnClose"}]},
          {"name": "Off", "active": false, "components": [{"type": "Animator", "graph": "Pulse", "enabled": false}]}
        ]}
        """;

    readonly TestHost host = new();

    public BundleTests()
    {
        host.Frame(0);
        host.App.DataTypes.Add("Notice", r =>
        {
            // The label is looked up by its id and the method is offered under the name in the
            // button's "clicked", so both are tied to the copy of the tree being made.
            var notice = new NoticePopup { Title = r.Part<Label>("title") };
            r.Offer("OnClose", notice.OnClose);
            return notice;
        });
        host.App.DataTypes.Add("Theme", r => new Theme(
            r.List("icons", r.Sprite), r.Gradient("ribbon"), r.Text("title"), r.Color("paper"), r.Template<NoticePopup>("notice"), r.List("steps", r.Item).Count));
        // A finished graph instead of a reader; the animator in the tree refers to it by this
        // name.
        host.App.DataTypes.Add("Pulse", new StateGraph<SceneObject> { States = [new("Idle")] });
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_tree_becomes_a_template_whose_parts_know_each_other()
    {
        var bundle = Open(("trees/Notice.json", Notice), ("pictures/green.png", Packed.Picture(20, 10, new(0, 1, 0))));
        var template = host.Complete(bundle.Load<ITemplate<NoticePopup>>("Notice"))!;
        // Two copies of one template, to show that neither the label nor the click count is
        // shared.
        var (shown, other) = (host.Show(template), template.Create());
        host.Frame(0.1);

        Assert.Same(template, bundle.Find<ITemplate<NoticePopup>>("Notice"));
        Assert.Equal(("Notice", "Hello"), (template.Name, shown.Title!.Text));
        Assert.NotSame(shown.Title, other.Title);
        Assert.Equal(new Color(0, 1, 0), host.Draw()[270, 480 - 140]);
        // The click travels from the button through the offered "OnClose" to the popup of the same
        // copy, hence 1 and 0.
        host.Click(shown.Object.Children[1]);
        Assert.Equal((1, 0), (shown.Closed, other.Closed));
        Assert.False(shown.Object.Children[2].Get<Animator>()!.Enabled);
    }

    [Fact]
    public void A_record_keeps_what_can_be_read()
    {
        var bundle = Open(
            ("records/Theme.json", """
                {"type": "Theme", "icons": ["red", "missing", 5, "blue"], "ribbon": {"1": "#000000", "0": "#FFFFFF", "x": "#FF0000"},
                 "title": 3, "paper": "#00FF00", "notice": "Notice", "steps": [{}, {"a": 1}]}
                """),
            ("texts/rules.txt", "Grüße"), ("trees/Notice.json", Notice),
            ("pictures/red.png", Packed.Picture(8, 8, new(1, 0, 0))), ("pictures/blue.png", Packed.Picture(30, 20, new(0, 0, 1))),
            ("pictures.json", """{"blue": {"border": [1, 2, 3, 4]}}"""));
        // Reading the record also pulls in the pictures and the tree that it names.
        var theme = bundle.Find<Theme>("Theme")!;

        // "missing" has no picture and 5 is no name; both drop out and the rest keep their order.
        Assert.Equal(["red", "blue"], theme.Icons.Select(icon => icon.Name));
        Assert.Equal((new Vector2(30, 20), new Edges(1, 2, 3, 4)), (theme.Icons[1].Size, theme.Icons[1].Border));
        // The stops are written in reverse and "x" is no position. With white at 0 and black at 1,
        // the middle has a red of 0.5.
        Assert.Equal(0.5f, theme.Ribbon!.At(0.5f).R, 3);
        // A title of the wrong kind becomes an empty text and a line in the log, while the other
        // fields are still read.
        Assert.Equal(("", new Color(0, 1, 0), 2), (theme.Title, theme.Paper, theme.Steps));
        Assert.Equal("Notice", theme.Notice!.Name);
        Assert.Equal("Grüße", bundle.Find<string>("rules"));
        Assert.Same(theme, Assert.Single(bundle.All<Theme>()));
        // The name exists, but as a record, so asking for a text finds nothing.
        Assert.Null(bundle.Find<string>("Theme"));
        Assert.Contains(host.Log, line => line.Text.Contains("'title' of 'Theme' is not a text"));
    }

    [Theory]
    [InlineData("""{"components": [{"type": "System.Diagnostics.Process"}]}""", "no type 'System.Diagnostics.Process'")]
    [InlineData("""{"components": [{"type": "Notice"}, {"type": "Button", "clicked": "OnBuy"}]}""", "Nothing offers 'OnBuy'")]
    [InlineData("""{"components": [{"type": "Notice"}, {"type": "Theme"}]}""", "'Theme' is no component")]
    [InlineData("""{"components": [{"type": "Image"}]}""", "no NoticePopup on its root")]
    [InlineData("""{"components": [{"type": "Notice"}], "children": 5}""", "'children' is no list")]
    [InlineData("""{"components": [{"type": "Notice"}]""", "cannot be used")]
    [InlineData("DEEP", "objects deep")]
    [InlineData("WIDE", "more than 5000 objects")]
    public void A_tree_that_might_leave_the_player_stuck_is_refused_as_a_whole(string tree, string reason)
    {
        var child = """{"components": [{"type": "Notice"}], "children": [""";
        // Seventy objects inside one another, closed by as many endings.
        if (tree == "DEEP") tree = string.Concat(Enumerable.Repeat(child, 70)) + string.Concat(Enumerable.Repeat("]}", 70));
        // One root with 6000 empty children, above the limit of 5000 that the log names.
        if (tree == "WIDE") tree = child + string.Join(",", Enumerable.Repeat("{}", 6000)) + "]}";
        var bundle = Open(("trees/Notice.json", tree));

        Assert.Null(bundle.Find<ITemplate<NoticePopup>>("Notice"));
        Assert.Contains(host.Log, line => line.Kind == LogKind.Error && line.Text.Contains(reason));
    }

    [Fact]
    public void Things_that_name_each_other_in_a_circle_come_to_an_end()
    {
        // A names the tree N, whose Holder names B, which names N again. The circle is cut there
        // and logged, and both A and N remain usable.
        var bundle = Open(
            ("records/A.json", """{"type": "Theme", "notice": "N"}"""), ("trees/N.json", """{"components": [{"type": "Holder", "record": "B"}, {"type": "Notice"}]}"""),
            ("records/B.json", """{"type": "Theme", "notice": "N"}"""));
        host.App.DataTypes.Add("Holder", r => new Holder { Held = r.Record<Theme>("record") });

        Assert.NotNull(bundle.Find<Theme>("A"));
        Assert.NotNull(bundle.Find<ITemplate<Holder>>("N")?.Create());
        Assert.Contains(host.Log, line => line.Text.Contains("leads back to itself"));
    }

    /// <summary>Changes bytes of the file, and parts of its texts, which lets the damage through to what reads them.</summary>
    [Fact]
    public void Thousands_of_damaged_bundles_leave_the_game_running()
    {
        // The fixed seed makes a failure repeatable.
        var random = new Random(5);
        string[] pieces = ["-1", "1e300", "NaN", "null", "[]", "{}", "\"..\"", "true", "\"Notice\"", "\"title\"", "99999999999999999999", "[1,2]", "\"#12345678\""];
        var theme = """{"type": "Theme", "icons": ["green"], "ribbon": {"0": "#FFFFFF", "1": "#000000"}, "notice": "Notice", "steps": [{}]}""";
        var picture = Packed.Picture(20, 10, new(0, 1, 0));
        var usable = 0;
        for (var i = 0; i < 2000; i++)
        {
            // Even rounds damage the finished archive, which may stop it from opening. Odd rounds
            // damage the content before packing, so the archive itself is sound and the readers of
            // JSON and pictures meet the damage.
            var bytes = i % 2 == 0
                ? Damaged(Packed.Bundle(("trees/Notice.json", Notice), ("records/Theme.json", theme), ("pictures/green.png", picture)))
                : Packed.Bundle(("trees/Notice.json", Altered(Notice)), ("records/Theme.json", Altered(theme)), ("pictures/green.png", Damaged(picture)));
            File.WriteAllBytes(PathOf("damaged"), bytes);
            // A refused bundle is a valid outcome here; what would fail the test is an exception.
            if (host.App.Bundles.Open(PathOf("damaged")) is not { } bundle) continue;
            bundle.All<Theme>();
            bundle.All<Sprite>();
            foreach (var template in bundle.All<ITemplate<NoticePopup>>())
            {
                usable++;
                var shown = host.Show(template);
                host.Frame(0.02);
                if (usable % 20 == 0) host.Draw();
                shown.Object.Destroy();
            }

            bundle.Close(keepObjects: false);
        }


        // Too few usable templates would mean that the damage hardly lets anything through to be
        // shown, too many that it hardly does harm.
        Assert.InRange(usable, 200, 1800);
        Assert.Empty(host.App.Bundles.Opened);

        byte[] Damaged(byte[] bytes)
        {
            // The picture is used again in later rounds, so the changes go into a copy.
            bytes = [.. bytes];
            for (var count = random.Next(1, 6); count > 0; count--) bytes[random.Next(bytes.Length)] = (byte)random.Next(256);
            // One in four is also cut off, at a length from zero to one byte short of the whole.
            return random.Next(4) == 0 ? bytes[..random.Next(bytes.Length)] : bytes;
        }

        string Altered(string json)
        {
            var text = new StringBuilder(json);
            // Finds values that follow a colon and a space or an opening bracket: a quoted text, a
            // number or a list without inner lists. In "size": [700, 100] the whole list is one
            // value. Keys do not match, as they follow a brace or a comma.
            var values = System.Text.RegularExpressions.Regex.Matches(json, """(?<=: |\[)("[^"]*"|[\d.]+|\[[^\[\]]*\])""");
            var value = values[random.Next(values.Count)];
            // The positions come from the unchanged text, so this swap has to come before the
            // removal of a single character below.
            text.Remove(value.Index, value.Length).Insert(value.Index, pieces[random.Next(pieces.Length)]);
            if (random.Next(10) == 0) text.Remove(random.Next(text.Length), 1);
            return text.ToString();
        }
    }

    string PathOf(string name) => Path.Combine(host.App.Files.DataFolder, name + ".bundle");

    /// <summary>
    /// Writes to the same path at each call. The result is taken as not null, so it suits archives
    /// that are expected to open.
    /// </summary>
    Bundle Open(params (string Path, object Content)[] files)
    {
        File.WriteAllBytes(PathOf("test"), Packed.Bundle(files));
        return host.App.Bundles.Open(PathOf("test"))!;
    }

    sealed record Theme(IReadOnlyList<Sprite> Icons, Gradient? Ribbon, string Title, Color Paper, ITemplate<NoticePopup>? Notice, int Steps);

    sealed class Holder : Component
    {
        public Theme? Held { get; init; }
    }

    sealed class NoticePopup : Component
    {
        public Label? Title { get; init; }

        public int Closed { get; private set; }

        public void OnClose() => Closed++;
    }
}
