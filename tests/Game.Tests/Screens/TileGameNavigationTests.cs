/*
 * Pushes one screen through a navigation set up by hand and compares a log of steps with the
 * expected order. The log is one list with two writers: the test notes the push and the return to
 * the caller, and the nested page gets the same list by injection and notes its own callbacks. A
 * single comparison at the end thus fixes the order across both sides.
 */
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

public class TileGameNavigationTests
{
    [Fact]
    public void A_screen_has_its_services_before_its_data_and_both_before_its_first_frame()
    {
        using var host = new TestHost();
        host.Frame(0);
        var steps = new List<string>();
        var container = new Container("scene");
        container.Instance(steps);
        container.Instance<ITileGameAdManager>(new TileGameAdManager());
        var navigation = new TileGameNavigation { Content = new("Content") };
        container.Instance<IUIScreenPrefabProvider>(new UiScreenPrefabProviderFromAsset(new(Page.Template)));
        container.Inject(navigation);
        // Navigation is read during the event, so a screen that got its stack only later would log
        // "nothing".
        navigation.ScreenPushed += screen => steps.Add($"pushed with {(screen.Navigation == navigation ? "its stack" : "nothing")}");
        host.App.Scenes.Lasting.Root.Add(new("Screens") { Components = [new UIScreenFactory(), navigation], Children = [navigation.Content] });

        navigation.Push<Page, string>("data");
        steps.Add("back at the caller");
        // The push itself does not start the page. That takes this frame, so "started" comes last.
        host.Frame(0.02);
        Assert.Equal(["pushed with its stack", "injected", "opened", "loading data", "loaded data", "back at the caller", "started"], steps);
    }

    sealed class Page : UIScreen<string>
    {
        public static readonly Template<Page> Template = new(page => new("Page") { Components = [page] });

        List<string> steps = null!;

        public void Inject(List<string> steps)
        {
            this.steps = steps;
            steps.Add("injected");
        }

        public override Task StartOpenAnimation()
        {
            steps.Add("opened");
            return base.StartOpenAnimation();
        }

        protected override void OnScreenLoading() => steps.Add($"loading {Intent}");

        protected override void OnScreenLoaded() => steps.Add($"loaded {Intent}");

        protected override void OnStarted() => steps.Add("started");
    }
}
