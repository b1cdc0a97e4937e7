/*
 * Covers waiting for animator states, waiting for points of the photo transition and switching
 * objects by state. Waits are tasks that move on with the host's frames, so each test advances the
 * host before it looks at them.
 */
using Engine;

namespace Tiles.Tests;

public class SceneUtilitiesTests : IDisposable
{
    readonly TestHost host = new();

    public SceneUtilitiesTests() => host.Frame(0.1);

    public void Dispose() => host.Dispose();

    [Fact]
    public void Waiting_for_a_state_ends_with_it_or_with_the_animator()
    {
        // The board rests in Off until Open is triggered, and no transition leads back to Off.
        var animator = new Animator(new StateGraph<SceneObject> { States = [new("Off"), new("Idle")], Transitions = [new("Idle") { On = "Open" }] });
        var board = new SceneObject("Board") { Components = [animator] };
        host.App.Scenes.Lasting.Root.Add(board);

        var idle = animator.WaitForState(NameHash.Of("Idle"));
        host.Advance(0.5);
        Assert.False(idle.IsCompleted);
        animator.Trigger("Open");
        host.Complete(idle, within: 0.2);

        // Nothing can bring Off back, so destroying the board is what ends this wait. It has to be
        // cancelled, or the caller would hang.
        var off = animator.WaitForState(NameHash.Of("Off"));
        board.Destroy();
        host.Advance(0.2);
        Assert.True(off.IsCanceled);
    }

    [Fact]
    public void A_slow_frame_does_not_miss_the_moment_when_the_screen_is_covered()
    {
        var photos = PolaroidTransitionView.Template.Create();
        host.App.Scenes.Lasting.Root.Add(photos.Object);
        host.Frame(0.1);
        photos.Show();
        // Both waits begin before the slow frames, so they must notice points that a single frame
        // jumps over.
        var (covered, free) = (photos.WaitForMidPoint(), photos.WaitForEndPoint());
        // Frames of 2 seconds can leap from before the midpoint to behind it, so a check for being
        // exactly there would miss it.
        for (var frame = 0; frame < 4; frame++) host.Frame(2);
        Assert.True(covered.IsCompletedSuccessfully);
        Assert.True(free.IsCompletedSuccessfully);
    }

    [Fact]
    public void An_object_of_two_states_stays_shown_between_them()
    {
        var (locked, open, shared) = (new SceneObject(), new SceneObject(), new SceneObject());
        var flags = new DoorFlags { States = [(Door.Locked, [locked, shared]), (Door.Open, [open, shared])] };

        flags.SetState(Door.Locked);
        Assert.Equal((true, false, true), (locked.Active, open.Active, shared.Active));
        // The shared object belongs to the old and the new state. If the old state's objects were
        // hidden after the new ones are shown, it would end up inactive.
        flags.SetState(Door.Open);
        Assert.Equal((false, true, true), (locked.Active, open.Active, shared.Active));
    }

    enum Door
    {
        Locked,
        Open,
    }

    sealed class DoorFlags : StateFlags<Door>;
}
