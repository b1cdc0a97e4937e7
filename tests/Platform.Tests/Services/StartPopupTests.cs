/*
 * Checks what a player is asked or told at the start: popups by count and order, the consent form,
 * the questions of tracking, and notices. The platform is started first, then configuration is set
 * through SetLocalOverrides, and then the popup or manager under test is used. Native plugins are
 * replaced by delegates in Plugins.Registered, keyed by class and method name, and their callbacks
 * are raised with Send. Popups stay open until the test completes their task or sends an answer,
 * and a frame is often needed before the waiting code goes on.
 */
using Engine;

namespace Halvark.Tests;

public class StartPopupTests
{
    /// <summary>
    /// The entries under "conditions" are alternatives, and within one both counts must match.
    /// First fits 1 or 2 app starts with 0 or 1 game starts; Second fits the pairs 1 and 1, or 2
    /// and 0. The null entries and the name "Unknown", which no popup is registered for, have to be
    /// passed over.
    /// </summary>
    const string Config = """
        { "popups": { "order": ["Second", null, "Unknown", "First"], "triggers": {
            "First": { "conditions": [null, { "app_starts": [1, 2], "game_starts": [0, 1] }] },
            "Second": { "conditions": [{ "app_starts": [1], "game_starts": [1] }, { "app_starts": [2], "game_starts": [0] }] } } } }
        """;

    [Fact]
    public void Popups_come_at_the_counts_and_in_the_order_of_the_configuration_one_after_another()
    {
        using var first = new TestHost();
        var shown = Start(first, out var answers);
        // With 1 app start and 0 game starts First fits, but neither pair of Second does. The call
        // is not awaited, because it stays open until the popup is answered.
        PopupManager.Instance.ShowPopups("App_Start").Forget();
        Assert.Equal(["First"], shown);
        answers.Dequeue().SetResult();

        // At 1 and 1 both popups fit, and Second leads in the configured order.
        PopupManager.Instance.IncrementGameStartCount();
        var walk = PopupManager.Instance.ShowPopups("Game_Screen");
        // First is due as well but has to wait until Second is answered. The answer is followed by
        // a frame in which the walk goes on to it.
        Assert.Equal(["First", "Second"], shown);
        answers.Dequeue().SetResult();
        first.Frame(0.1);
        Assert.Equal(["First", "Second", "First"], shown);
        answers.Dequeue().SetResult();
        first.Frame(0.1);
        Assert.True(walk.IsCompletedSuccessfully);

        // At 2 app starts and 0 game starts both popups fit again, so the order puts Second in
        // front, where the first run began with First.
        using var second = first.Restart();
        shown = Start(second, out _);
        PopupManager.Instance.ShowPopups("App_Start").Forget();
        Assert.Equal(["Second"], shown);
    }

    /// <summary>What the player answered is what is kept, and a second form has an answer of its own.</summary>
    [Fact]
    public void The_consent_form_keeps_the_players_answer()
    {
        // Exceptions are expected because the last answer below cannot be read as a consent
        // string.
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.StartPlatform();
        var forms = 0;
        Plugins.Registered["com.halvark.googlecmp.GoogleCMPPlugin"] = new()
        {
            ["getRequestConsentInfoUpdateFinished"] = _ => true,
            ["getConsentRequired"] = _ => true,
            ["showCMPPopup"] = _ => ++forms,
        };
        var popup = new GoogleCMPPopup();

        // Consent is true for purposes 1 and 3, and false for no purposes and for unreadable text.
        // In all three cases a status is recorded, so a refusal differs from not having been
        // asked.
        foreach (var (answer, consent) in new[] { (ConsentTo(1, 3), true), (ConsentTo(), false), ("no consent string", false) })
        {
            var show = popup.Show("App_Start");
            // The form must be up before an answer is sent, and the task has to stay open until
            // then.
            host.Frame(0.1);
            Assert.False(show.IsCompleted);
            Plugins.Registered.Send("GoogleCMPCallback", "OnFormPresentationFinished", answer);
            host.Complete(show);
            Assert.Equal((true, consent), (SDK.DataRegulations.HasGDPRConsentStatus, SDK.DataRegulations.GDPRConsentStatus));
        }

        // One popup object is shown three times and opens a form for each, so an earlier answer
        // does not complete a later call.
        Assert.Equal(3, forms);
    }

    /// <summary>Who reads the form may take any time.</summary>
    [Fact]
    public void A_consent_form_that_is_not_ready_holds_nobody_up()
    {
        using var host = new TestHost();
        host.StartPlatform();
        var forms = 0;
        // Nothing is registered for the question whether the consent information has been updated,
        // so the form is not ready although consent is required.
        Plugins.Registered["com.halvark.googlecmp.GoogleCMPPlugin"] = new() { ["getConsentRequired"] = _ => true, ["showCMPPopup"] = _ => ++forms };
        var popup = new GoogleCMPPopup();
        // Waiting for the form is limited: Show ends within 15 seconds without a form and without
        // a recorded status, so the player can be asked later.
        host.Complete(popup.Show("App_Start"), within: 15);
        Assert.Equal((0, false), (forms, SDK.DataRegulations.HasGDPRConsentStatus));

        Plugins.Registered.Send("GoogleCMPCallback", "OnRequestConsentInfoUpdateFinished");
        host.Frame(0.1);
        var show = popup.Show("Game_Screen");
        // Once the form is open there is no such limit, and even 1000 seconds leave the task
        // waiting for the answer.
        host.Frame(1000);
        Assert.Equal((1, false), (forms, show.IsCompleted));
        Plugins.Registered.Send("GoogleCMPCallback", "OnFormPresentationFinished", ConsentTo(1));
        host.Complete(show);
        Assert.True(SDK.DataRegulations.GDPRConsentStatus);
    }

    /// <summary>The explanation has only a yes, which a system may still report as closed.</summary>
    [Theory]
    [InlineData("no", "explainer decline", false)]
    [InlineData("yes no", "explainer accept, pre_emptive decline", true)]
    [InlineData("yes yes", "explainer accept, pre_emptive accept, native accept", true)]
    public void A_no_ends_the_questions_of_tracking(string answers, string expected, bool consent)
    {
        using var host = new TestHost();
        host.StartPlatform();
        // All the steps are switched on, so a yes leads from the explanation to the pre-emptive
        // question and from there to the native one. As the explanation also accepts GDPR here,
        // "yes no" still leaves a recorded consent status.
        SDK.RemoteConfig.SetLocalOverrides("""
            { "ios_idfa_explainer_popup_enabled": true, "ios_idfa_explainer_popup_accepts_gdpr": true, "ios_idfa_fake_native_popup_enabled": true, "ios_idfa_native_popup_enabled": true }
            """);
        var next = new Queue<string>(answers.Split(' '));
        // Each popup takes the next answer. A question too many would find the queue empty and
        // throw. The native step takes none, which is why "yes yes" leads to three events.
        Plugins.Registered["com.halvark.NativePopup"] = new() { ["ShowPopup"] = _ => Task.FromResult(next.Dequeue() == "yes") };
        var events = new Tracker();
        SDK.Analytics.SetTrackers(events);

        host.Complete(new IDFAPopup().Show("App_Start"));
        // Joins type and value of each interaction in the order logged, such as "explainer
        // accept", so that a missing, extra or misplaced step changes the text.
        Assert.Equal(expected, string.Join(", ", events.Where(e => e.Name == "Screen_Interaction").Select(e => $"{e.Payload!["type"]} {e.ArgumentValue}")));
        Assert.Equal(consent, SDK.DataRegulations.HasGDPRConsentStatus);
    }

    [Fact]
    public void A_notice_is_pending_until_it_was_seen()
    {
        using var first = new TestHost();
        Publish(first);
        // Marking a notice that is already handled must do no harm, so it is done twice.
        Notices.Instance.MarkNoticeHandled(2);
        Notices.Instance.MarkNoticeHandled(2);
        // A null type asks for notices of every type; 2 is left out because it was handled.
        Assert.Equal([1, 3], Notices.Instance.GetPendingNotices(null).Select(notice => notice.Id));

        first.Frame(0.1);
        // The app is killed after a frame has passed, and the mark must have been kept. Of the two
        // privacy notices 2 is still handled, which leaves 3, while 1 is of another type.
        using var second = first.Restart(killed: true);
        Publish(second);
        Assert.Equal([3], Notices.Instance.GetPendingNotices("privacy_policy").Select(notice => notice.Id));

        static void Publish(TestHost host)
        {
            host.StartPlatform();
            SDK.RemoteConfig.SetLocalOverrides("""
                { "notices": [{ "id": 1, "type": "other" }, null, { "id": 2, "type": "privacy_policy" }, { "id": 3, "type": "privacy_policy" }] }
                """);
            host.Complete(Notices.Instance.Init());
        }
    }

    /// <summary>A consent string of version 2 with these of its 24 purposes.</summary>
    static string ConsentTo(params int[] purposes)
    {
        // The version takes the first six bits, so 8, or 00001000, reads as 2. The 27 bytes give
        // 36 Base64 characters with no padding.
        var bits = new byte[27];
        bits[0] = 8;
        // Purpose 1 is the highest bit of byte 19: purposes 1 and 3 give 0x80 and 0x20, together
        // 0xA0. The purposes passed must be from 1 to 8, as the shift leaves no bit beyond that.
        foreach (var purpose in purposes) bits[19] |= (byte)(0x80 >> (purpose - 1));
        // Consent strings use the URL-safe alphabet, hence the exchanged characters.
        return Convert.ToBase64String(bits).TrimEnd('=').Replace('+', '-').Replace('/', '_') + ".YAAAAAAAAAAA";
    }

    /// <summary>
    /// Starts the platform with Config and two popups, and hands back the names shown so far
    /// together with the tasks of the open popups. Both collections go on filling after the return.
    /// First is registered before Second, so an order of Second, First can come only from the
    /// configuration.
    /// </summary>
    static List<string> Start(TestHost host, out Queue<TaskCompletionSource> answers)
    {
        host.StartPlatform();
        SDK.RemoteConfig.SetLocalOverrides(Config);
        var (shown, open) = (new List<string>(), new Queue<TaskCompletionSource>());
        foreach (var name in (string[])["First", "Second"]) PopupManager.Instance.RegisterPopup(new NamedPopup(name, shown, open));
        // Two calls in one run count as one app start. Had they counted as 2, the pair 2 and 0
        // would have brought up Second in the first run.
        PopupManager.Instance.IncrementAppStartCount();
        PopupManager.Instance.IncrementAppStartCount();
        answers = open;
        return shown;
    }

    /// <summary>
    /// Being a list itself, it can be queried for the events in the order they were logged.
    /// </summary>
    sealed class Tracker : List<Event>, IAnalyticsTracker
    {
        public void LogEvent(Event e) => Add(e);
    }

    sealed class NamedPopup(string name, List<string> shown, Queue<TaskCompletionSource> answers) : Popup
    {
        public override string Name => name;

        /// <summary>
        /// Notes the name and returns a task that stays open until the test dequeues its source and
        /// sets the result. Last is the source that was just added.
        /// </summary>
        public override Task Show(string source)
        {
            shown.Add(name);
            answers.Enqueue(new());
            return answers.Last().Task;
        }
    }
}
