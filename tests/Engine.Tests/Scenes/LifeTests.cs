/*
 * Checks the life of scene objects: the order of component hooks, changes to a tree while it runs,
 * routines, and places and boxes. Probe writes each hook into the shared list, and Expect compares
 * that list and empties it, so each Expect covers what happened since the list was last emptied.
 * Most lifecycle tests build a tree first, run a frame of zero length, and then add the tree to
 * the lasting root, which wakes it.
 */
using System.Numerics;

namespace Engine.Tests;

public class LifeTests
{
    sealed class Probe(string name, List<string> calls) : Component
    {
        /// <summary>
        /// Runs inside OnStarted after the entry is written, so a test can change the tree or throw
        /// in the middle of the starting pass.
        /// </summary>
        public Action? Starting { get; set; }

        protected override void OnCreated() => calls.Add($"{name} created");

        protected override void OnEnabled() => calls.Add($"{name} enabled");

        protected override void OnStarted()
        {
            calls.Add($"{name} started");
            Starting?.Invoke();
        }

        protected override void OnFrame(float delta) => calls.Add($"{name} frame");

        protected override void OnDisabled() => calls.Add($"{name} disabled");

        protected override void OnDestroyed() => calls.Add($"{name} destroyed");
    }

    readonly List<string> calls = [];

    /// <summary>
    /// Builds a parent with an inactive child first and an active one second. Tests rely on that
    /// order, both in the expected lists and in Children[1].
    /// </summary>
    SceneObject Tree(out SceneObject hidden)
    {
        var inner = new SceneObject("hidden") { Active = false, Components = [new Probe("hidden", calls)] };
        hidden = inner;
        return new("parent") { Components = [new Probe("parent", calls)], Children = [inner, new("child") { Components = [new Probe("child", calls)] }] };
    }

    void Expect(params string[] expected)
    {
        Assert.Equal(expected, calls);
        calls.Clear();
    }

    [Fact]
    public void Hooks_run_parents_first_and_each_in_its_time()
    {
        using var host = new TestHost();
        host.Frame(0);
        var tree = Tree(out var hidden);
        // Building a tree runs no hooks; they begin once it is added to a running scene.
        Expect();

        host.App.Scenes.Lasting.Root.Add(tree);
        // Creation reaches the inactive object as well and is complete for the whole tree before
        // the first object is enabled.
        Expect("parent created", "hidden created", "child created", "parent enabled", "child enabled");
        host.Frame(0.1);
        Expect("parent started", "child started", "parent frame", "child frame");

        hidden.Active = true;
        // Activation enables at once, but the start waits for the next frame. The tree is switched
        // off before that frame, so "hidden started" appears only after it is active again.
        Expect("hidden enabled");
        tree.Active = false;
        Expect("parent disabled", "hidden disabled", "child disabled");
        host.Frame(0.1);
        Expect();

        tree.Active = true;
        calls.Clear();
        host.Frame(0.1);
        // Parent and child started earlier and do not start a second time; all starts come before
        // the first frame hook.
        Expect("hidden started", "parent frame", "hidden frame", "child frame");

        tree.Destroy();
        // The whole tree is disabled before any part is destroyed, and both passes go parents
        // first.
        Expect("parent disabled", "hidden disabled", "child disabled", "parent destroyed", "hidden destroyed", "child destroyed");
        Assert.False(tree.Exists());
        Assert.Empty(tree.Below<Probe>(inactive: true));
        // A destroyed object still knows its parent, although it no longer exists and finds no
        // components below itself.
        Assert.Same(host.App.Scenes.Lasting.Root, tree.Parent);
    }

    [Fact]
    public void Siblings_survive_one_that_destroys_itself_or_adds_others_while_starting()
    {
        using var host = new TestHost();
        var root = new SceneObject("root");
        var first = new Probe("first", calls);
        first.Starting = () =>
        {
            first.Object.Destroy();
            root.Add(new SceneObject("new") { Components = [new Probe("new", calls)] });
        };
        root.Add(new SceneObject { Components = [first] });
        root.Add(new SceneObject { Components = [new Probe("second", calls)] });
        host.Frame(0);
        host.App.Scenes.Lasting.Root.Add(root);
        calls.Clear();

        host.Frame(0.1);
        // The destroyed probe gets no frame hook. The new one is created and enabled on the spot
        // but starts after the frame hooks of this frame, so its own first frame hook comes in the
        // next.
        Expect("first started", "first disabled", "first destroyed", "new created", "new enabled", "second started", "second frame", "new started");
        host.Frame(0.1);
        Expect("second frame", "new frame");
    }

    [Fact]
    public void A_part_of_a_tree_that_never_ran_wakes_up_in_a_running_one()
    {
        using var host = new TestHost();
        host.Frame(0);
        var tree = Tree(out _);
        var child = tree.Children[1];
        // Adding the child to the root takes it out of the sleeping tree, so it wakes alone.
        host.App.Scenes.Lasting.Root.Add(child);
        Expect("child created", "child enabled");
        host.App.Scenes.Lasting.Root.Add(tree);
        child.MoveUnder(tree);
        // The child already runs and gets no hook from the move. The tree was added without it, so
        // the list names just the other two objects.
        Expect("parent created", "hidden created", "parent enabled");
    }

    [Fact]
    public void A_destroyed_object_can_still_let_go_of_its_children()
    {
        using var host = new TestHost();
        host.Frame(0);
        var tree = Tree(out _);
        // This component calls DestroyChildren from within the destruction of its own object, and
        // the test calls it once more afterwards. The child must still be destroyed exactly once.
        tree.Add(new EndsChildren());
        host.App.Scenes.Lasting.Root.Add(tree);
        calls.Clear();
        tree.Destroy();
        tree.DestroyChildren();
        Assert.Equal(1, calls.Count(call => call == "child destroyed"));
    }

    sealed class EndsChildren : Component
    {
        protected override void OnDestroyed() => Object.DestroyChildren();
    }

    [Fact]
    public void A_failing_hook_is_logged_and_the_game_goes_on()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Frame(0);
        var broken = new Probe("broken", calls) { Starting = () => throw new InvalidDataException("broken") };
        // Two components fail in different hooks, one on a state change and one on start. Neither
        // exception may reach the caller or keep the third component from starting.
        host.App.Scenes.Lasting.Root.Add(new SceneObject { Components = [broken, new BrokenButton { Interactable = false }, new Probe("next", calls)] });
        host.Frame(0.1);
        Assert.Contains("next started", calls);
        Assert.Contains(host.Log, line => line.Exception is NotSupportedException);
        Assert.Contains(host.Log, line => line.Exception is InvalidDataException);
    }

    sealed class BrokenButton : Button
    {
        protected override void OnStateChanged(ControlState state, bool instant) => throw new NotSupportedException("broken");
    }

    [Fact]
    public void A_routine_ends_with_its_component_and_runs_its_finally_blocks()
    {
        using var host = new TestHost();
        host.Frame(0);
        var probe = new Probe("probe", []);
        var o = new SceneObject { Components = [probe] };
        // The object is not in a scene yet: Run gives back a routine that is not running, and the
        // exception in the body does not reach the caller.
        Assert.False(probe.Run(_ => throw new InvalidOperationException()).IsRunning);

        host.App.Scenes.Lasting.Root.Add(o);
        var steps = new List<string>();
        var routine = probe.Run(async stop =>
        {
            try
            {
                steps.Add("begun");
                await Wait.Seconds(1, stop);
                steps.Add("never");
            }
            finally
            {
                steps.Add("ended");
            }
        });
        host.Advance(0.5);
        Assert.True(routine.IsRunning);
        // Deactivating the object half a second into the wait cancels it, so the finally block
        // runs but the step after the wait does not.
        o.Active = false;
        Assert.False(routine.IsRunning);
        // One more second passes the time at which the wait would have ended, to show that nothing
        // resumes.
        host.Advance(1);
        Assert.Equal(["begun", "ended"], steps);
    }

    [Fact]
    public void Places_follow_parents_and_can_be_kept_when_the_parent_changes()
    {
        var child = new SceneObject("child") { Position = new(1, 0, 0) };
        var parent = new SceneObject("parent") { Position = new(10, 0, 0), Degrees = new(0, 0, 90), Scale = new(2), Children = [child] };
        // The local (1, 0, 0) is scaled to (2, 0, 0), turned by 90 degrees to (0, 2, 0) and then
        // moved by 10 along x.
        Near(new(10, 2, 0), child.WorldPosition);
        parent.Position = new(20, 0, 0);
        Near(new(20, 2, 0), child.WorldPosition);

        var other = new SceneObject("other") { Position = new(0, 5, 0), Scale = new(4) };
        child.MoveUnder(other, keepWorld: true);
        Near(new(20, 2, 0), child.WorldPosition);
        // The world scale was 2 and the new parent has 4, so keeping it takes a local scale of
        // 0.5.
        Near(new(0.5f), child.Scale);
        Near(new(0, 0, 90), Numbers.Degrees(child.WorldRotation));
        // An object cannot move under its own descendant, since that would close a circle.
        Assert.Throws<InvalidOperationException>(() => other.MoveUnder(child));
    }

    [Fact]
    public void Boxes_follow_their_anchors()
    {
        var child = new SceneObject("child") { Box = { Anchors = Anchors.TopRight, Size = new(20, 10), Position = new(-5, -5) } };
        var parent = new SceneObject("parent") { Box = { Size = new(100, 60) }, Children = [child] };
        // The parent's top right corner is at (50, 30), and the position (-5, -5) counts from
        // there.
        Near(new(45, 25, 0), child.WorldPosition);
        // The rectangle is relative to the box's own place, its top right corner, so it reaches to
        // the left and down.
        Assert.Equal(new Rect(-20, -10, 20, 10), child.Box.Rect);

        parent.Box.Size = new(200, 60);
        Near(new(95, 25, 0), child.WorldPosition);

        child.Box.Anchors = Anchors.Fill;
        child.Box.OffsetMin = new(10, 20);
        child.Box.OffsetMax = new(-30, 0);
        // Offsets count from the parent's edges: 200 - 10 - 30 = 160 wide and 60 - 20 - 0 = 40
        // high. The box spans x from -90 to 70 and y from -10 to 30, which puts its centre at
        // (-10, 10).
        Assert.Equal(new Vector2(160, 40), child.Box.Rect.Size);
        Near(new(-10, 10, 0), child.WorldPosition);

        child.Position = new(0, 0, 0);
        Near(Vector3.Zero, child.WorldPosition);
    }

    /// <summary>
    /// Rotation and scaling leave rounding errors, so places are compared by distance, within a
    /// thousandth.
    /// </summary>
    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 1e-3f, $"expected {expected}, was {actual}");
}
