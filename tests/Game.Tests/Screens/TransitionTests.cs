using Engine;

namespace Tiles.Tests;

public class TransitionTests
{
    public static TheoryData<string, Func<TestHost, TransitionView>> Views => new()
    {
        { "clouds", host => host.Show(CloudTransitionView.Template) },
        { "photos", host => host.Show(PolaroidTransitionView.Template) },
    };

    [Theory]
    [MemberData(nameof(Views))]
    public void A_transition_covers_the_screen_until_it_may_go_on(string name, Func<TestHost, TransitionView> show)
    {
        using var host = new TestHost();
        var view = show(host);
        view.Show();
        view.StopOnIdle(true);
        host.Complete(view.WaitForMidPoint());
        host.Advance(3);
        Assert.True(IsCovered(), name);

        view.StopOnIdle(false);
        host.Complete(view.WaitForEndPoint());
        host.Frame(0.02);
        Assert.Empty(view.Object.Below<Image>());

        // Photos and clouds are light, the empty view is black.
        bool IsCovered()
        {
            var picture = host.Draw();
            return Enumerable.Range(0, 54 * 96).All(i => picture[i % 54 * 10, i / 54 * 10] is { R: > 0.1f } or { G: > 0.1f } or { B: > 0.1f });
        }
    }
}
