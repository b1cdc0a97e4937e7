/*
 * Runs animators and clip players in a test host, frame by frame, and checks the order of what
 * they report. State builds states whose watchers write "+name" and "-name" and whose clips write
 * "name half" into one shared list, while clip tracks write to poses. Show puts an animator for a
 * graph into the lasting scene, and Expect compares the list and empties it, so a check covers
 * what happened since the one before.
 */
namespace Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// Entering runs after the report is written, so a handler that disables the animator does not
    /// hide the entry.
    /// </summary>
    sealed class Watcher(List<string> reports, string name) : StateWatcher
    {
        public Action? Entering { get; set; }

        public override void Entered(int nameHash)
        {
            reports.Add($"+{name}");
            Entering?.Invoke();
        }

        public override void Exited(int nameHash) => reports.Add($"-{name}");
    }

    readonly List<string> reports = [];
    readonly List<float> poses = [];
    readonly TestHost host = new();

    /// <summary>
    /// The track's value equals the seconds played, as the curve runs from 0 to length in length
    /// seconds. A length of 0 makes a state without a clip, which stays until a transition leaves
    /// it. Watcher is a factory, so animators that share a graph need not share watchers.
    /// </summary>
    State<SceneObject> State(string name, float length = 0, string? next = null) => new(name)
    {
        Next = next,
        Watcher = () => new Watcher(reports, name),
        Clip = length == 0 ? null : new(name, length)
        {
            Tracks = [new((SceneObject _, float v) => poses.Add(v), Curve.Linear(0, length, length))],
            Calls = [new(length / 2, _ => reports.Add($"{name} half"))],
        },
    };

    Animator Show(StateGraph graph)
    {
        host.App.Enter();
        host.Frame(0);
        var animator = new Animator(graph);
        host.App.Scenes.Lasting.Root.Add(new SceneObject("animated") { Components = [animator] });
        return animator;
    }

    void Expect(params string[] expected)
    {
        Assert.Equal(expected, reports);
        reports.Clear();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void States_follow_each_other_and_left_over_time_is_kept()
    {
        var animator = Show(new StateGraph<SceneObject> { States = [State("a", 0.3f, "b"), State("b", 0.4f, "c"), State("c")] });
        host.Frame(0.1);
        Expect("+a");
        host.Frame(0.3);
        Expect("a half", "-a", "+b");
        // 0.1 + 0.3 seconds is 0.1 more than the 0.3 of "a". That rest goes to "b", and 0.1 of its
        // 0.4 seconds is 0.25, so Time is a fraction of the clip.
        Assert.Equal(0.25f, animator.Current().Time, 3);
        host.Frame(0.33);
        Expect("b half", "-b", "+c");
        // The step reaches 0.43 seconds, yet the last pose is the clip's exact end. State "c" has
        // no clip, so the count of poses stays the same afterwards.
        Assert.Equal(0.4f, poses[^1]);
        var count = poses.Count;
        host.Frame(0.1);
        Assert.Equal(count, poses.Count);
    }

    [Fact]
    public void A_trigger_waits_for_a_transition_that_uses_it_and_acts_in_the_next_step()
    {
        var animator = Show(new StateGraph<SceneObject>
        {
            States = [State("idle"), State("ready"), State("hit", 0.2f, "idle")],
            Transitions = [new("hit") { From = "ready", On = "hit" }, new("ready") { On = "ready" }],
        });
        host.Frame(0.1);
        animator.Trigger("hit");
        // Set twice on purpose: a waiting trigger is a flag and not a count. Were it counted, the
        // second one would move "ready" on to "hit" at the end of this test.
        animator.Trigger("hit");
        host.Frame(0.1);
        Expect("+idle");
        animator.Trigger("ready");
        Assert.Equal("idle", animator.Current().Name);
        host.Frame(0.1);
        // One frame takes two transitions: "ready" uses its own trigger, and then the "hit" that
        // was waiting finds the state it needs.
        Expect("-idle", "+ready", "-ready", "+hit");
        host.Frame(0.25);
        Expect("hit half", "-hit", "+idle");
        animator.Trigger("ready");
        host.Frame(0.1);
        Assert.Equal("ready", animator.Current().Name);
    }

    [Fact]
    public void A_trigger_moves_every_layer_that_waits_for_it_once()
    {
        // The trigger leads to the hit state and also back from it, so a trigger that outlived its
        // step would be seen as a layer back in its first state.
        StateGraph<SceneObject> Graph(string name) => new()
        {
            States = [State(name), State(name + " hit")],
            Transitions = [new(name + " hit") { From = name, On = "hit" }, new(name) { From = name + " hit", On = "hit" }],
        };
        var animator = Show(new StateGraph<SceneObject> { States = Graph("a").States, Transitions = Graph("a").Transitions, Layer1 = Graph("b") });
        host.Frame(0.1);
        animator.Trigger("hit");
        host.Frame(0.1);
        // The second frame gives a trigger that was not used up the chance to move the layers
        // back.
        host.Frame(0.1);
        Assert.Equal(("a hit", "b hit"), (animator.Current().Name, animator.Current(1).Name));
    }

    [Fact]
    public void Calm_clips_move_together_in_every_other_frame()
    {
        var frames = new List<(int Frame, string Name)>();
        var frame = 0;
        Clip<SceneObject> Calm(string name) => new(name, 3, loops: true) { IsCalm = true, Tracks = [new((SceneObject _, float _) => frames.Add((frame, name)), Curve.Linear(0, 1, 3))] };
        Show(new StateGraph<SceneObject> { States = [new("a") { Clip = Calm("a") }] });
        host.Frame(1 / 60.0);
        host.App.Scenes.Lasting.Root.Add(new SceneObject { Components = [new ClipPlayer(Calm("b")) { PlayWhenShown = "b" }] });
        frames.Clear();
        for (; frame < 60; frame++) host.Frame(1 / 60.0);
        // "a" is posed in 30 of 60 frames. The frames of both clips together are also 30, so "b"
        // uses the same ones; had they taken turns, there would be 60.
        Assert.Equal((30, 30), (frames.Count(it => it.Name == "a"), frames.Select(it => it.Frame).Distinct().Count()));
    }

    [Fact]
    public void A_forced_jump_reports_exit_before_entry_and_a_handler_may_disable_the_animator()
    {
        var animator = Show(new StateGraph<SceneObject> { States = [State("a", 1), State("b", 1, "a")] });
        host.Frame(0.1);
        reports.Clear();
        foreach (var watcher in animator.Watchers<Watcher>()) watcher.Entering = () => animator.Enabled = false;
        animator.GoTo("b");
        // GoTo reports nothing by itself; the jump happens in the next step, even one of zero
        // length.
        Expect();
        animator.Advance(0);
        Expect("-a", "+b");
        host.Advance(2);
        // Two seconds would have taken "b", which lasts one, on to "a". Disabled while being
        // entered, it stays at its start.
        Assert.Equal((0f, "b"), (animator.Current().Time, animator.Current().Name));
        animator.Enabled = true;
        host.Advance(0.5);
        Assert.Equal(0.5f, animator.Current().Time, 2);
    }

    [Fact]
    public void Hidden_animators_go_on_where_they_were_or_begin_anew()
    {
        var graph = new StateGraph<SceneObject> { States = [State("a", 1), State("b", 1)], Transitions = [new("b") { On = "b" }] };
        var keeps = Show(graph);
        var restarts = Show(graph);
        restarts.RestartsWhenShown = true;
        foreach (var animator in new[] { keeps, restarts }) animator.Trigger("b");
        host.Advance(0.1);
        foreach (var animator in new[] { keeps, restarts })
        {
            // This trigger is still waiting when the object is hidden. The animator that begins
            // anew must forget it, or it would be in "b" instead of "a" after being shown.
            animator.Trigger("b");
            animator.Object.Active = false;
        }

        host.Advance(0.1);
        foreach (var animator in new[] { keeps, restarts }) animator.Object.Active = true;
        host.Advance(0.1);
        Assert.Equal(("b", "a"), (keeps.Current().Name, restarts.Current().Name));
    }

    [Fact]
    public void A_call_at_the_start_of_a_clip_runs_once()
    {
        var calls = 0;
        var animator = Show(new StateGraph<SceneObject>
        {
            States = [State("idle"), new("hit") { Clip = new("hit", 0.5f) { Calls = [new(0, _ => calls++)] } }],
            Transitions = [new("hit") { On = "hit" }],
        });
        animator.Trigger("hit");
        // Many frames pass, among them the one that enters the state at time 0, where a call could
        // be run on entry and again by the first step.
        host.Advance(1);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void A_clip_player_ends_loops_and_finishes()
    {
        host.App.Enter();
        host.Frame(0);
        var (value, calls) = (0f, 0);
        var clip = new Clip<SceneObject>("move", 0.5f) { Tracks = [new((_, v) => value = v, Curve.Linear(0, 1, 0.5f))], Calls = [new(0, _ => calls++)] };
        var player = new ClipPlayer(clip);
        host.App.Scenes.Lasting.Root.Add(new SceneObject { Components = [player] });
        player.Play("move");
        host.Frame(0.25);
        Assert.Equal(0.5f, value, 3);
        player.Finish();
        // Finish jumps to the end pose and stops. The call at 0 has run during the first frame and
        // is not repeated.
        Assert.Equal((1f, false, 1), (value, player.IsPlaying, calls));

        player.Play("move", loops: true);
        host.Frame(1.1);
        Assert.True(player.IsPlaying);
        // The expected value is that of 1/3 second in a clip of 0.5, about 0.67: one long frame
        // moves the clip no further than that. The full 1.1 seconds would leave 0.1 after two
        // rounds, a value of 0.2.
        Assert.Equal(1 / 3f / 0.5f, value, 2);
        player.Pose("move", 0.5f);
        // Pose takes a fraction of the clip. As seconds, 0.5 would be its end and give 1.
        Assert.Equal(0.5f, value, 3);
    }
}
