/*
 * Checks the screen stack: which screens exist, which are visible, when input is blocked and in
 * what order a screen's methods are called. Two kinds of screen are pushed: Page, which is opaque,
 * animated and notes its calls, and Popup, which is transparent and has no animator. Opening and
 * closing a page takes 0.3 seconds, so the tests advance the clock by less to look into the middle
 * of a change and by more to see its end. Stack lists the screens from the bottom up.
 */
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

public class NavigationScreenTests
{
    /// <summary>
    /// The intent is used as a name, so that a test can tell several pages apart.
    /// </summary>
    sealed class Page : UIScreen<string>
    {
        public List<string> Calls { get; } = [];

        public string Name => Intent;

        public bool FailsToClose { get; set; }

        /// <summary>
        /// The call is noted before the exception, so a page that fails to close has still been
        /// told to.
        /// </summary>
        public override void OnClose()
        {
            Calls.Add("closed");
            if (FailsToClose) throw new InvalidDataException("closing failed");
        }

        public override void OnSuspend()
        {
            base.OnSuspend();
            Calls.Add("suspended");
        }

        public override void OnResume()
        {
            base.OnResume();
            Calls.Add("resumed");
        }

        protected override void OnScreenLoaded() => Calls.Add("loaded");
    }

    /// <summary>
    /// Being transparent, it leaves the screens below it visible.
    /// </summary>
    sealed class Popup : UIScreen<string>
    {
        public Popup() => Transparent = true;
    }

    static readonly Clip<SceneObject> Slow = new("Slow", 0.3f);

    /// <summary>
    /// Opening passes to Idle by itself once its clip has ended. The transition to Close names no
    /// starting state, so a page can be closed while it is still opening.
    /// </summary>
    static readonly StateGraph<SceneObject> Graph = new()
    {
        States = [new("Hidden"), new("Opening") { Clip = Slow, Next = "Idle" }, new("Idle"), new("Close") { Clip = Slow, Next = "Off" }, new("Off")],
        Transitions = [new("Opening") { From = "Hidden", On = "Open" }, new("Close") { On = "Close" }],
    };

    static readonly ITemplate<UIScreenWithoutIntent>[] Templates =
    [
        new Template<Page>(page => new("Page") { Box = { Anchors = Anchors.Fill }, Components = [page, new Animator(Graph)] }),
        new Template<Popup>(popup => new("Popup") { Box = { Anchors = Anchors.Fill }, Components = [popup] }),
    ];

    [Fact]
    public void A_pushed_screen_covers_the_one_below_until_it_is_popped()
    {
        using var host = new TestHost();
        var stack = host.ShowStack(Templates);
        stack.DisableHiddenScreens = true;
        stack.Object.Add(stack.UIBlocker = new("Blocker") { Active = false });
        var first = stack.Push<Page, string>("first");
        Assert.Equal(["loaded"], first.Calls);
        var second = stack.Push<Page, string>("second");
        Assert.True(first.IsSuspended);
        // After 0.2 seconds the second page is still opening and the first must be seen behind it.
        // After 0.6 it covers everything, and the first is switched off.
        host.Advance(0.2);
        Assert.True(first.Object.Active);
        host.Advance(0.4);
        Assert.False(first.Object.Active);

        var popping = stack.Pop();
        // The page below is back as soon as popping starts, since it shows while the top one
        // closes. Input is blocked for that time, and the close task completes at the end, not at
        // the start.
        Assert.True(first.Object.Active);
        Assert.Equal((false, true), (stack.InputEnabled, stack.UIBlocker.Active));
        Assert.False(second.CloseTask.IsCompleted);
        host.Complete(popping);
        // The first page was loaded once and never closed: being covered and uncovered only
        // suspends and resumes it.
        Assert.Equal(["loaded", "suspended", "resumed"], first.Calls);
        Assert.Equal((true, false), (stack.InputEnabled, stack.UIBlocker.Active));
        Assert.False(second.Exists());
        Assert.True(second.CloseTask.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_transparent_screen_hides_nothing_but_is_hidden_with_what_lies_below()
    {
        using var host = new TestHost();
        var stack = host.ShowStack(Templates);
        stack.DisableHiddenScreens = true;
        var page = stack.Push<Page, string>("page");
        var popup = stack.Push<Popup, string>("popup");
        host.Advance(1);
        Assert.True(page.Object.Active);

        stack.Push<Page, string>("cover");
        host.Advance(1);
        // The opaque page on top hides the whole pile below it, including the popup that had
        // hidden nothing itself. Popping brings both back, as the page is visible through the
        // popup.
        Assert.Equal((false, false), (page.Object.Active, popup.Object.Active));
        host.Complete(stack.Pop());
        Assert.Equal((true, true), (page.Object.Active, popup.Object.Active));
    }

    [Fact]
    public void Each_screen_lies_over_the_one_below_which_may_finish_opening_unseen()
    {
        using var host = new TestHost();
        var stack = host.ShowStack(Templates);
        (stack.UseSortingOverrides, stack.StartingSortingOrder) = (true, 5);
        (stack.DisableHiddenScreens, stack.FinishAnimationsOnDisabledScreens) = (true, true);
        var first = stack.Push<Page, string>("first");
        // The first page is 0.1 seconds into its opening when the second covers it without
        // animation.
        host.Advance(0.1);
        var second = stack.Push<Page, string>("second", animated: false);
        // Sorting orders are 100 apart and begin 100 above the start: 5 + 100 and 5 + 200.
        Assert.Equal((105, 205), (OrderOf(first), OrderOf(second)));
        host.Frame(0.02);
        Assert.False(first.Object.Active);
        // The hidden page was switched off in the middle of Opening, yet it stands in Idle, so it
        // will not go on opening when it is uncovered.
        Assert.Equal(NameHash.Of("Idle"), first.Object.Get<Animator>()!.Current().NameHash);

        static int OrderOf(Page page) => page.Object.Get<Canvas>()!.Order;
    }

    [Fact]
    public void A_screen_that_is_gone_before_it_has_opened_hides_nothing()
    {
        using var host = new TestHost();
        var stack = host.ShowStack(Templates);
        stack.DisableHiddenScreens = true;
        var page = stack.Push<Page, string>("page");
        stack.Push<Page, string>("cover");
        // The cover is replaced before any time has passed, so its opening does not end. If the
        // hiding it had pending were still carried out, the page would vanish behind a transparent
        // popup.
        stack.Replace<Popup, string>("popup");
        host.Advance(1);
        Assert.True(page.Object.Active);
    }

    [Fact]
    public void A_screen_that_fails_to_close_is_gone_all_the_same_and_input_is_back()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var stack = host.ShowStack(Templates);
        var broken = stack.Push<Page, string>("broken");
        // The exception from OnClose must be logged without stopping the pop: the page is
        // destroyed, its close task succeeds, and input comes back instead of staying blocked.
        broken.FailsToClose = true;
        host.Advance(1);
        host.Complete(stack.Pop());
        Assert.True(broken.CloseTask.IsCompletedSuccessfully);
        Assert.Equal((false, true, 0), (broken.Exists(), stack.InputEnabled, stack.Stack.Count));
        Assert.Contains(host.Log, line => line.Exception is InvalidDataException);
    }

    [Fact]
    public void Popping_back_and_navigating_replace_the_right_screens()
    {
        using var host = new TestHost();
        var stack = host.ShowStack(Templates);
        foreach (var name in new[] { "root", "a", "b" }) stack.Push<Page, string>(name, animated: false);
        stack.Push<Popup, string>("popup");

        // The stack is root, a, b, popup. Popping to the nearest Page removes the popup and stops
        // at b.
        stack.PopTo<Page>(animated: false);
        Assert.Equal("b", NameOfTop());
        // The new page takes the place of b, giving root, a, c, so the count remains 3.
        var next = host.Complete(stack.NavigateTo<Page, string>("c"));
        Assert.Equal("c", next.Name);
        Assert.Equal(3, stack.Stack.Count);
        stack.Replace<Page, string>("d");
        stack.PopToRoot(animated: false);
        Assert.Equal("root", NameOfTop());
        // This pop is animated, so the objects are gone from the content after the clock has moved
        // on.
        stack.PopEverything();
        host.Advance(1);
        Assert.Empty(stack.Stack);
        Assert.Empty(stack.Content.Children);

        string NameOfTop() => ((Page)stack.Stack[^1]).Name;
    }

    [Fact]
    public void A_screen_that_closes_twice_takes_no_other_with_it()
    {
        using var host = new TestHost();
        var stack = host.ShowStack(Templates);
        var below = stack.Push<Page, string>("below");
        var top = stack.Push<Page, string>("top");
        host.Advance(1);
        top.Close();
        host.Advance(0.1);
        // The page is 0.1 seconds into closing. A second request that simply popped the top of the
        // stack could take the page below as well.
        top.Close();
        host.Advance(1);
        Assert.Equal([below], stack.Stack);
    }

    [Fact]
    public void A_screen_that_leaves_waits_for_those_above_it_and_one_that_is_closed_takes_the_top_one()
    {
        using var host = new TestHost();
        var stack = host.ShowStack(Templates);
        var screens = new[] { "below", "middle", "top" }.Select(name => stack.Push<Page, string>(name)).ToArray();
        // Leaving is put off while another page lies above, so a whole second changes nothing.
        screens[1].Leave();
        host.Advance(1);
        Assert.Equal(screens, stack.Stack);

        // Close on the lowest page removes the top one, not the page it is called on. That
        // uncovers the middle page, whose waiting request to leave is now carried out, and the
        // lowest page is left.
        screens[0].Close();
        host.Advance(1);
        Assert.Equal([screens[0]], stack.Stack);
    }

    [Fact]
    public void The_back_key_closes_the_top_screen_while_input_is_on()
    {
        using var host = new TestHost();
        var stack = host.ShowStack(Templates);
        stack.HandleAndroidBackButton = true;
        stack.Push<Page, string>("root");
        var top = stack.Push<Page, string>("top");
        host.Advance(1);

        // Input is switched off twice for the same reason and on again once. Reasons are therefore
        // not counted, and one call to EnableInput has to be enough.
        stack.DisableInput("ad");
        stack.DisableInput("ad");
        // Escape stands for the Android back key, and it must be ignored while input is off.
        host.Press(Key.Escape);
        host.Advance(1);
        Assert.True(top.Exists());

        stack.EnableInput("ad");
        host.Press(Key.Escape);
        host.Advance(1);
        Assert.False(top.Exists());
    }
}
