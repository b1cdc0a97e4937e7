/*
 * Runs one state graph for an animator: it plays the current state's clip, then looks for a way
 * out. Each Step enters state 0 if nothing has begun, then alternates Play and Next, so a long
 * frame can pass through several states. Enter resets the clock, poses the first frame and tells
 * the watcher. Triggers and values live in the animator, which all its layers share.
 */
namespace Engine;

/// <summary>Where an animator stands in one graph.</summary>
sealed class AnimatorLayer
{
    /// <summary>
    /// Ends a step in a graph whose transitions keep fitting; the next step goes on from there.
    /// </summary>
    const int MostTransitionsInOneStep = 8;
    const float Tolerance = 1e-5f;

    readonly Animator animator;
    readonly StateGraph graph;
    readonly StateWatcher?[] watchers;
    readonly int[] visits;
    /// <summary>
    /// Made by the first clip that needs it, then kept for the graph's other clips, also after
    /// Restart.
    /// </summary>
    object? target;
    int current;
    /// <summary>
    /// The hash of the state asked for by GoTo; 0 means none.
    /// </summary>
    int forced;
    float time;
    float calledUntil;
    bool hasBegun;
    bool isPosed;

    public AnimatorLayer(Animator animator, StateGraph graph)
    {
        this.animator = animator;
        this.graph = graph;
        watchers = new StateWatcher?[graph.All.Count];
        visits = new int[graph.All.Count];
        for (var i = 0; i < watchers.Length; i++) watchers[i] = graph.All[i].Watcher?.Invoke();
    }

    public IEnumerable<StateWatcher> Watchers => watchers.OfType<StateWatcher>();

    public StateInfo Info
    {
        get
        {
            var length = Length;
            return new(Now.Hash, Now.Name, length > 0 ? time / length : 1, length, Now.Plays?.Loops ?? false);
        }
    }

    State Now => graph.All[current];

    float Length => Now.Plays?.Length ?? 0;

    /// <summary>
    /// The time of a looping clip is not wrapped, so this stays true after its first round. Without
    /// a clip it is true at once.
    /// </summary>
    bool IsAtEnd => time >= Length - Tolerance;

    public void GoTo(int nameHash) => forced = nameHash;

    public int Visits(int nameHash) => Find(nameHash) is >= 0 and var state ? visits[state] : 0;

    /// <summary>
    /// State 0 is entered only in the next Step. The visits and the watchers are kept.
    /// </summary>
    public void Restart() => (current, forced, time, hasBegun, isPosed) = (0, 0, 0, false, false);

    public void Step(float delta)
    {
        if (!hasBegun)
        {
            hasBegun = true;
            Enter(0);
        }

        for (var i = 0; i < MostTransitionsInOneStep && animator.IsRunning; i++)
        {
            // For a clip of 1 s, going from 0.9 to 1.2 leaves 0.2 for the next state. Had the time
            // already been 1.5 before the step, all of delta would be left.
            var before = time;
            Play(delta);
            if (!animator.IsRunning) return;
            var next = Next(out var atEnd);
            if (next < 0) return;

            // Only what passed after the end within this step belongs to the next state.
            delta = atEnd ? Math.Clamp(time - MathF.Max(Length, before), 0, delta) : 0;
            watchers[current]?.Exited(Now.Hash);
            Enter(next);
        }
    }

    void Enter(int state)
    {
        current = state;
        visits[state]++;
        (time, calledUntil) = (0, Clip.BeforeStart);
        isPosed = false;
        Pose(0);
        watchers[state]?.Entered(Now.Hash);
    }

    void Play(float delta)
    {
        if (Now.Plays is not { } clip)
        {
            time += delta;
            return;
        }

        // A value of the animator sets the time here, so delta has no effect and no calls are run.
        if (Now.TimeFrom != null)
        {
            time = animator.Float(Now.TimeFrom);
            isPosed = false;
            Pose(time);
            return;
        }

        time += delta;
        // A calm clip is posed only in calm frames, but its time and its calls go on in the
        // others.
        if (!isPosed && (!clip.IsCalm || Ambient.Get<Animators>().IsCalmFrame)) Pose(time);
        var after = calledUntil;
        calledUntil = time;
        clip.RunCalls(Target(clip), after, time, clip.Loops);
    }

    /// <summary>A clip that has ended writes no more values.</summary>
    void Pose(float at)
    {
        if (Now.Plays is not { } clip) return;
        // A loop of 1 s at 2.5 is posed at 0.5. Any other clip stops at its last frame, and
        // isPosed then keeps Play from writing it again.
        if (clip is { Loops: true, Length: > 0 }) at %= clip.Length;
        else if (at >= clip.Length) (at, isPosed) = (clip.Length, true);
        clip.Pose(Target(clip), at);
    }

    object Target(Clip clip) => target ??= clip.TargetFor(animator.Object);

    /// <summary>The state to go to, or -1.</summary>
    int Next(out bool atEnd)
    {
        atEnd = false;
        if (forced != 0)
        {
            var state = Find(forced);
            // Cleared even if no such state exists; the usual transitions then have their turn.
            forced = 0;
            if (state >= 0) return state;
        }

        var transitions = graph.Transitions;
        // The first that fits wins, so their order in the graph matters. Only the one taken uses
        // up its trigger.
        for (var i = 0; i < transitions.Count; i++)
        {
            var way = transitions[i];
            if (!Fits(way)) continue;
            if (way.On != null) animator.UseTrigger(way.OnHash, this);
            atEnd = way.AtEnd;
            return Find(way.ToHash);
        }

        // The state's own successor counts only when no transition fits.
        if (Now.Next == null || !IsAtEnd) return -1;
        atEnd = true;
        return Find(NameHash.Of(Now.Next));
    }

    bool Fits(Transition way)
    {
        // A transition without From starts in any state, but leads from a state to itself only by
        // a trigger; otherwise it would enter that state again and again.
        if (way.From != null ? way.FromHash != Now.Hash : way.ToHash == Now.Hash && way.On == null) return false;
        if (way.On != null && !animator.HasTrigger(way.OnHash, this)) return false;
        if (way.AtEnd && !IsAtEnd) return false;
        return way.If == null || way.If(animator);
    }

    int Find(int nameHash)
    {
        for (var i = 0; i < graph.All.Count; i++)
        {
            if (graph.All[i].Hash == nameHash) return i;
        }

        return -1;
    }
}
