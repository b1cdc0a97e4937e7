/*
 * Checks the LiveOps popups from the server's answer to the closed window. LiveOpsPlayer plays the
 * server: Serve offers a bundle with named popups and returns the JSON that points to it, and
 * Answer scripts replies for a path. Most tests call Send or Answer, which start the client and
 * trigger a request, then Show a creative, click its parts and look at the requests, the remaining
 * creatives and the open bundles. A bundle must be released once the last creative using it is
 * closed.
 */
using Engine;

namespace Halvark.LiveOpsClient.Tests;

public sealed class CreativeTests : IDisposable
{
    /// <summary>
    /// A popup part with a button whose click is wired to OnClose. Its internal name, "close", is
    /// what the server is told when it is pressed.
    /// </summary>
    const string Close = """{"name": "Close", "box": {"size": [100, 100]}, "components": [{"type": "CreativeClose", "internalName": "close"}, {"type": "Button", "clicked": "OnClose"}]}""";

    readonly LiveOpsPlayer player = new LiveOpsPlayer().Answer("/api/v1/init", "{}");

    LiveOps Client => player.Client;

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_popup_shows_what_the_server_sends_and_tells_it_what_is_pressed()
    {
        // Send lets one second pass, so 188 are left when the popup is shown, which reads "3m 8s".
        // Nine seconds later 179 are left, "2m 59s".
        var end = player.Host.App.Clock.GetUtcNow().ToUnixTimeSeconds() + 189;
        // Layout entries are matched to components by internal name. The unknown type, the timer
        // without a name and the null must be passed over, so the "forgotten" component gets no
        // value and its label stays "as it was".
        Send($$$"""
            {"id": 5, "internal_name": "News", "type": "generic", "config_ref": "news_1", "file": {{{player.Serve("news", ("News", Popup(
                """{"components": [{"type": "LiveOpsTextPopup", "internalName": "title"}]}""",
                """{"components": [{"type": "TextLocalisedPopup", "internalName": "ok"}, {"type": "Label"}]}""",
                """{"components": [{"type": "TimerPopupElement", "internalName": "end"}]}""",
                """{"components": [{"type": "LiveOpsTextPopup", "internalName": "forgotten"}, {"type": "Label", "text": "as it was"}]}""",
                """{"name": "Link", "box": {"position": [0, 200], "size": [100, 100]}, "components": [{"type": "AppLinkButtonPopup", "internalName": "link"}, {"type": "Button", "clicked": "Trigger"}]}""",
                Close)))}}}, "layout": [
                {"type": "text", "internal_name": "title", "value": {"text": "Hello"}},
                {"type": "text_localised", "internal_name": "ok", "value": {"text_key": "button/ok"}},
                {"type": "timer", "internal_name": "end", "value": {"timer": {{{end}}}}},
                {"type": "hologram", "internal_name": "forgotten", "value": 3}, {"type": "timer", "value": {"timer": "soon"}}, null,
                {"type": "app_link_button", "internal_name": "link", "value": {"app_link": "tiles://open/url/browser"}},
                {"type": "creative_close", "internal_name": "close"}]}
            """);
        var (links, closed) = (new List<string>(), 0);
        Client.AppLinkInvoked += links.Add;
        var creative = Assert.Single(Client.Creatives);
        creative.Closed += () => closed++;

        var popup = Show(creative);

        Assert.Equal(["Hello", "OK", "3m 8s", "as it was"], popup.Object.Below<Label>().Select(label => label.Text));
        player.Host.Advance(9);
        Assert.Equal("2m 59s", popup.Object.Below<Label>().ElementAt(2).Text);
        Assert.Contains(player.Host.Log, line => line.Text.EndsWith("Can't find layoutElement for component (forgotten) in creative (News)."));
        // Children keep the order given to Popup, so 4 is the link and 5 the close button.
        player.Host.Click(popup.Object.Children[4]);
        player.Host.Click(popup.Object.Children[5]);
        player.Host.Advance(1);

        Assert.Equal("tiles://open/url/browser", Assert.Single(links));
        // Closing reports the creative's id and the layout entry that was pressed. After that the
        // popup, its creative and its bundle must all be gone.
        Assert.Equal("""{"id":5,"layout_internal_name":"close"}""", LastTrigger());
        Assert.True(popup.Object.IsDestroyed);
        Assert.Equal(1, closed);
        Assert.Empty(Client.Creatives);
        Assert.Empty(player.Host.App.Bundles.Opened);
    }

    [Fact]
    public void Popups_of_one_bundle_are_told_apart_and_share_it()
    {
        var file = player.Serve("two", ("A", Popup(Close)), ("B", Popup(Close)));
        Send($$$"""{"internal_name": "A", "file": {{{file}}}}""", $$$"""{"internal_name": "B", "file": {{{file}}}}""");
        var (a, b) = (Client.Creatives[0], Client.Creatives[1]);

        Assert.Equal(("A", "B"), (Show(a).Object.Name, Show(b).Object.Name));
        a.Close();
        // B still uses the bundle, so it stays open until b is closed as well.
        Assert.Single(player.Host.App.Bundles.Opened);
        b.Close();
        Assert.Empty(player.Host.App.Bundles.Opened);
        Assert.Single(player.Host.Web.Requests, request => request.Url.EndsWith(".bundle"));
    }

    /// <summary>
    /// These files cannot be had at all: a host nobody answers for, addresses that are not of the
    /// web, no addresses, and no file. Each one is given up, and the popup after it is still
    /// offered.
    /// </summary>
    [Theory]
    [InlineData("""{"asset_bundle": {"manifest_url": "https://nobody.invalid/a", "url": "https://nobody.invalid/b"}}""")]
    [InlineData("""{"asset_bundle": {"manifest_url": "file:///etc/passwd", "url": "/etc/passwd"}}""")]
    [InlineData("""{"asset_bundle": {}}""")]
    [InlineData("null")]
    public void A_popup_that_cannot_be_downloaded_is_never_offered_and_holds_up_no_other(string file)
    {
        Send($$$"""{"internal_name": "Lost", "file": {{{file}}}}""", $$$"""{"internal_name": "News", "file": {{{player.Serve("news", ("News", Popup(Close)))}}}}""");

        Assert.Equal("News", Assert.Single(Client.Creatives).Model.InternalName);
        Assert.Contains(player.Host.Log, line => line.Text.EndsWith("Failed to download creative Lost"));
    }

    [Fact]
    public void A_server_that_refuses_is_asked_again_and_the_next_popup_waits()
    {
        var later = player.Serve("later", ("Later", Popup(Close)));
        var news = player.Serve("news", ("News", Popup(Close)));
        // This replaces the manifest that Serve has just set up. A 404 is tried again instead of
        // being given up, and "Later" is held back meanwhile, so the list is still empty after a
        // minute.
        player.Host.Web.On("GET", LiveOpsPlayer.Server + "/news.manifest", _ => WebAnswer.Received(404, ""));
        Send($$$"""{"internal_name": "News", "file": {{{news}}}}""", $$$"""{"internal_name": "Later", "file": {{{later}}}}""");
        player.Host.Advance(60);
        Assert.Empty(Client.Creatives);

        player.Serve("news", ("News", Popup(Close)));
        player.Host.Advance(1);

        // The order of the server is kept, though "Later" could have been downloaded long before.
        Assert.Equal(["News", "Later"], Client.Creatives.Select(creative => creative.Model.InternalName));
    }

    [Fact]
    public void A_popup_that_cannot_be_shown_can_be_closed()
    {
        // The bundle holds "News" but the creative asks for "Other", so the download succeeds and
        // only showing fails. Closing must still release the bundle.
        Send($$$"""{"internal_name": "Other", "file": {{{player.Serve("news", ("News", Popup(Close)))}}}}""");
        var creative = Assert.Single(Client.Creatives);

        Assert.Null(player.Host.Complete(creative.ShowPopupAsync()));
        creative.Close();

        Assert.Empty(Client.Creatives);
        Assert.Empty(player.Host.App.Bundles.Opened);
    }

    [Fact]
    public void The_icon_on_the_map_opens_its_popup_until_its_time_is_over()
    {
        var file = player.Serve("icons", ("Icon", Popup("""{"name": "Show", "box": {"size": [100, 100]}, "components": [{"type": "LiveOpsCreativeIconButton"}, {"type": "Button", "clicked": "ShowCreative"}]}""")), ("Popup", Popup(Close)));
        var end = player.Host.App.Clock.GetUtcNow().ToUnixTimeSeconds() + 60;
        // The second entry has an icon but no file for its popup, so it is left out and a single
        // one is loaded.
        Answer($$$"""
            {"lasting_creatives": [
                {"id": 8, "config_ref": "trip_1", "lobby_position": "left", "valid_to": {{{end}}}, "icon": {"internal_name": "Icon", "file": {{{file}}}}, "creative": {"internal_name": "Popup", "file": {{{file}}}}},
                {"id": 9, "icon": {"internal_name": "Icon", "file": {{{file}}}}, "creative": {"internal_name": "Popup", "file": null}}]}
            """);
        var lasting = Assert.Single(player.Host.Complete(Client.LastingCreativeLoader.LoadLastingCreatives()));
        var requests = 0;
        lasting.CreativeDisplayRequested += () => requests++;

        player.Host.Click(Show(lasting.Icon).Object.Children[0]);

        Assert.Equal((1, "trip_1", LobbyPosition.Left), (requests, lasting.Creative.ConfigRef, lasting.LobbyPosition));
        Assert.False(lasting.IsExpired);
        // The time ran out 60 seconds after the start of the test; 62 more are surely past it.
        player.Host.Advance(62);
        Assert.True(lasting.IsExpired);
        lasting.Creative.Close();
        Assert.Empty(player.Host.Complete(Client.LastingCreativeLoader.LoadLastingCreatives()));
    }

    [Fact]
    public void A_piggy_bank_is_joined_once_and_shows_how_full_it_is()
    {
        const string Bank = """{"type": "piggy_bank_container", "internal_name": "bank", "value": {"accumulated_amount": 4.999, "max_amount": 10, "min_break_amount": 5}}""";
        var file = player.Serve("piggy", ("Icon", Popup(Close)), ("Piggy", Popup("""
            {"name": "Bank", "components": [{"type": "PiggyBankContainer", "internalName": "bank"}], "children": [
                {"name": "Join", "box": {"size": [100, 100]}, "components": [{"type": "OptInButtonPiggy"}, {"type": "Button", "clicked": "OnOptInPiggyBankUI"}]},
                {"name": "Break", "components": [{"type": "ButtonPiggyBank"}, {"type": "Button"}]},
                {"name": "Held", "components": [{"type": "AccumulatedAmountPiggy"}, {"type": "Label"}]},
                {"name": "Bar", "components": [{"type": "ImageProgressPiggy", "interpolation": [0.2, 1]}, {"type": "Image"}]},
                {"name": "Half", "components": [{"type": "ProgressionPiggy", "percentRange": [0, 50]}]}]}
            """)));
        // The first request for the piggy bank gets an empty object and the second the bank, so
        // the first load below gives nothing and the second gives the icon and then the piggy.
        player.Answer("/api/v1/campaigns", "{}").Answer("/api/v1/piggy_banks/current", "{}", $$$"""
            {"piggy_bank": {"id": 3, "opt_in": {"required": true, "opted_in": false},
                "icon": {"internal_name": "Icon", "file": {{{file}}}}, "piggy": {"internal_name": "Piggy", "file": {{{file}}}, "layout": [{{{Bank}}}]} } }
            """);
        player.Start();
        Assert.Empty(player.Host.Complete(Client.LoadPiggyBankCreativesAsync()));
        var piggy = player.Host.Complete(Client.LoadPiggyBankCreativesAsync())[1];

        var bank = Show(piggy).Object.Children[0];
        player.Host.Click(bank.Children[0]);
        // The second press must not send another request; the count of campaign requests at the
        // end shows it.
        player.Host.Click(bank.Children[0]);
        player.Host.Advance(1);

        // "Break" is hidden: 4.999 is below the minimum of 5, although the label rounds it to
        // "5.00". "Half" is visible because 49.99 percent lies between 0 and 50.
        Assert.Equal(["Join", "Held", "Bar", "Half"], bank.Children.Where(part => part.Active).Select(part => part.Name));
        Assert.Equal("5.00", bank.Children[2].Get<Label>()!.Text);
        // The fill runs from 0.2 to 1, so 0.4999 of the way gives 0.2 + 0.8 * 0.4999 = 0.59992, or
        // 0.600 to three places.
        Assert.Equal(0.6f, bank.Children[3].Get<Image>()!.Fill, 3);
        Assert.Equal("""{"id":3}""", LastTrigger());
        Assert.Single(player.Requests, request => request.Path == "/api/v1/campaigns");
    }

    /// <summary>
    /// The second part is shown even when it is zero, as in "5h 0m", and smaller parts are dropped:
    /// the 12 seconds there, the 3 minutes after "2d 5h".
    /// </summary>
    [Theory]
    [InlineData(0, "0s")]
    [InlineData(42, "42s")]
    [InlineData(5 * 3600 + 12, "5h 0m")]
    [InlineData(2 * 86400 + 5 * 3600 + 180, "2d 5h")]
    public void Time_is_told_in_its_two_largest_parts(long seconds, string expected) =>
        Assert.Equal(expected, TimerPopupElementComponent.TextOf(seconds));

    /// <summary>
    /// Wraps the parts in the root object that carries the LiveOpsPopup component. The parts become
    /// its children in the order given, which the tests rely on when they pick one by index.
    /// </summary>
    static string Popup(params string[] children) =>
        $$$"""{"box": {"size": [900, 900]}, "components": [{"type": "LiveOpsPopup"}], "children": [{{{string.Join(",", children)}}}]}""";

    /// <summary>
    /// Waits for the popup, puts it on a stage that fills the screen and runs one frame without
    /// letting time pass, so that it can be clicked and the timers stay exact. The creative must be
    /// showable, as a null popup would fail here.
    /// </summary>
    LiveOpsPopupComponent Show(Creative creative)
    {
        var popup = player.Host.Complete(creative.ShowPopupAsync())!;
        player.Host.Show(new Template<Stage>(stage => new("Stage") { Box = { Anchors = Anchors.Fill }, Components = [stage] })).Object.Add(popup.Object);
        player.Host.Frame(0);
        return popup;
    }

    void Send(params string[] creatives) => Answer($$$"""{"creatives": [{{{string.Join(",", creatives)}}}]}""");

    /// <summary>
    /// The reply has to be scripted before the client starts and the trigger asks for it. The empty
    /// object is there for a later request, so the same campaigns are not handed out again.
    /// </summary>
    void Answer(string campaigns)
    {
        player.Answer("/api/v1/campaigns", campaigns, "{}");
        player.Start();
        Client.Trigger("saga_view");
        player.Host.Advance(1);
    }

    /// <summary>
    /// Takes the arguments of the last trigger in the last request, without white space, so that
    /// they can be compared as text.
    /// </summary>
    string LastTrigger() => player.LastBody("/api/v1/campaigns")["triggers"]!.Last!["arguments"]!.ToString(Newtonsoft.Json.Formatting.None);

    sealed class Stage : Component;
}
