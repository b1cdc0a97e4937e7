/*
 * Shows the icon of one goal with its missing count or a check, and lets the number follow the
 * trails instead of the goal. The goal's event only writes realCount; StartTrailAnimation then
 * moves iteratedCount towards it and sends one trail per start position, and a landing trail
 * updates label and check. ModelUpdated subscribes to a model and Leave lets go of it. Through the
 * two wait methods the model learns when the animator has reached the checked and the cleared
 * state.
 */
using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>One goal: what to collect, and how many are missing. Its number drops when a trail arrives.</summary>
public sealed class GoalView : ListViewCell<GoalViewModel>
{
    /// <summary>Three sets can land together, of four tiles each.</summary>
    const int TrailsCount = 12;
    /// <summary>
    /// The icon and badge stay enlarged for this long before they shrink, so a whole pop takes 0.1
    /// + 0.25 = 0.35 seconds.
    /// </summary>
    const float PopTweenDelay = 0.1f;
    const float PopTweenLength = 0.25f;
    const float IconPopScale = 1.1f;
    const float LabelPopScale = 1.25f;
    const float TrailSeconds = 0.35f;
    const float TrailEndScale = 1.25f;

    /// <summary>
    /// Both hashes must spell the state names used in Graph, since the wait methods find the states
    /// by them.
    /// </summary>
    static readonly int CheckedState = NameHash.Of("Checked");
    static readonly int ClearedState = NameHash.Of("ClearedAnimationState");

    static readonly ParticleSettings PopSettings = new()
    {
        Sprite = Art.Spark,
        Burst = 8,
        Lifetime = (0.3f, 0.5f),
        Speed = (120, 260),
        Size = (18, 34),
        Shape = ParticleShape.Circle,
        SizeOverLife = Curve.Smooth(1, 0, 1),
        Colors = [Color.Parse("#FFF0A0"), Color.Parse("#F7B934")],
    };

    static readonly ParticleSettings TrailSettings = new()
    {
        Sprite = Art.Spark,
        Rate = 60,
        Lifetime = (0.2f, 0.35f),
        Speed = (5, 30),
        Size = (16, 30),
        Shape = ParticleShape.Circle,
        SizeOverLife = Curve.Smooth(1, 0, 1),
        Colors = [Color.Parse("#FFF0A0"), Color.White],
    };

    /// <summary>
    /// The check object starts inactive, so the first track switches it on at 0 before the second
    /// grows it from 0.2 over 1.2 to its full size.
    /// </summary>
    static readonly Clip<GoalView> Check = new("Check", 0.2f)
    {
        Tracks =
        [
            new((GoalView view, bool on) => view.SetCheckVisible(on), (0f, true)),
            new((view, scale) => view.check.Scale = new(scale), new Curve(new(0, 0.2f, 0, 9), new(0.13f, 1.2f), new(0.2f, 1))),
        ],
        Calls = [new(0.05f, view => view.onCheckedPopSystem.Play())],
    };

    /// <summary>
    /// Has no length: it hides the check and brings the number back at once.
    /// </summary>
    static readonly Clip<GoalView> Uncheck = new("Uncheck", 0) { Tracks = [new((GoalView view, bool on) => view.SetCheckVisible(on), (0f, false))] };

    /// <summary>The coins wait for its end.</summary>
    static readonly Clip<GoalView> Cleared = new("Cleared", 0.35f)
    {
        Tracks =
        [
            new((view, scale) => view.iconContainer.Scale = new(scale), new Curve(new(0, 1, 0, 6), new(0.14f, 1.5f), new(0.35f, 1))),
            new((view, degrees) => view.iconContainer.Degrees = new(0, 0, degrees), new Curve(new(0, 0), new(0.08f, 14), new(0.21f, -10), new(0.35f, 0))),
        ],
        Calls = [new(0.05f, view => view.onCheckedPopSystem.Play())],
    };

    /// <summary>
    /// Setting IsChecked leads from Open through the Check clip to Checked, and clearing it leads
    /// back to Open. LevelComplete is looked at only in Checked, so setting it early waits for the
    /// check to finish. No transition leaves ClearedAnimationState.
    /// </summary>
    static readonly StateGraph<GoalView> Graph = new()
    {
        States =
        [
            new("Open") { Clip = Uncheck }, new("Check") { Clip = Check, Next = "Checked" }, new("Checked"),
            new("Clear") { Clip = Cleared, Next = "ClearedAnimationState" }, new("ClearedAnimationState"),
        ],
        Transitions =
        [
            new("Check") { From = "Open", If = animator => animator.Bool("IsChecked") },
            new("Open") { From = "Checked", If = animator => !animator.Bool("IsChecked") },
            new("Clear") { From = "Checked", If = animator => animator.Bool("LevelComplete") },
        ],
    };

    public static readonly Template<GoalView> Template = new(view =>
    {
        // All trails are made up front and reused; an inactive one counts as free in Fly.
        view.trails = [.. Enumerable.Range(0, TrailsCount).Select(_ => Trail())];
        return new("Goal")
        {
            Box = { Size = new(132, 120) },
            Components = [view, view.animator = new(Graph)],
            Children =
            [
                view.iconContainer = new("Icon") { Box = { Size = new(96, 96) }, Components = [view.iconToFindImage = new() { Fit = ImageFit.KeepRatio }] },
                view.badge = Pieces.Badge(view.matchesLeftLabel = Texts.Value(32), new(42, -36), 56),
                view.check = new("Check") { Active = false, Box = { Size = new(58, 58), Position = new(42, -36) }, Components = [new Image { Sprite = ButtonStyle.Green.Round }], Children = [Pieces.Picture(Art.Check, 32)] },
                (view.CheatOverlay = GoalViewCheatOverlay.Template.Create()).Object.At(Anchors.Center, -40, -36),
                new("Pop") { Components = [view.onCheckedPopSystem = new() { Settings = PopSettings }] },
                .. view.trails,
            ],
        };
    });

    Animator animator = null!;
    SceneObject iconContainer = null!;
    SceneObject badge = null!;
    SceneObject check = null!;
    Image iconToFindImage = null!;
    Label matchesLeftLabel = null!;
    Particles onCheckedPopSystem = null!;
    SceneObject[] trails = [];
    GoalViewModel? shown;

    /// <summary>What the goal has reported, and what the trails have brought so far.</summary>
    int realCount;
    /// <summary>
    /// Lowered when trails are sent, not when they land, so trails in the air already aim at this
    /// number.
    /// </summary>
    int iteratedCount;

    public GoalViewCheatOverlay CheatOverlay { get; private set; } = null!;

    protected override void ModelUpdated()
    {
        // A cell can be given another model, and without this step it would go on reacting to the
        // former one.
        Leave();
        shown = Model;
        iconToFindImage.Sprite = Model.IconTexture;
        // Both counts start equal, so no trail flies until the goal reports a change.
        realCount = iteratedCount = Model.Goal.TilesCount;
        SetCount(realCount);
        // A goal that has nothing missing from the start gets its check without any trail.
        SetComplete(realCount < 1);
        Model.Goal.TilesCountChanged += OnTilesCountChanged;
        Model.StartTrailAnimation += StartTrailAnimation;
        Model.StartLevelCompleteAnimation += StartLevelCompleteAnimation;
        Model.WaitForCheckedAnimationEnd += WaitForCheckedAnimationToFinish;
        Model.WaitForLevelCompleteAnimationEnd += WaitForLevelCompleteAnimationToFinish;
    }

    protected override void OnDestroyed() => Leave();

    static SceneObject Trail() => new("Trail")
    {
        Active = false,
        Components = [new Particles { Settings = TrailSettings }],
        Children = [new("Star") { Box = { Size = new(52, 52) }, Components = [new Image { Sprite = Art.Star, Color = Color.Parse("#FFD34D") }] }],
    };

    /// <summary>
    /// Works on shown and not on Model, because Model is already the new one when ModelUpdated
    /// calls this. Clearing shown makes a second call harmless, such as the one from OnDestroyed.
    /// </summary>
    void Leave()
    {
        if (shown == null) return;
        shown.Goal.TilesCountChanged -= OnTilesCountChanged;
        shown.StartTrailAnimation -= StartTrailAnimation;
        shown.StartLevelCompleteAnimation -= StartLevelCompleteAnimation;
        shown.WaitForCheckedAnimationEnd -= WaitForCheckedAnimationToFinish;
        shown.WaitForLevelCompleteAnimationEnd -= WaitForLevelCompleteAnimationToFinish;
        shown = null;
    }

    /// <summary>
    /// Only notes the number, never below 0; the label waits for the trails.
    /// </summary>
    void OnTilesCountChanged(int count) => realCount = Math.Max(count, 0);

    void StartLevelCompleteAnimation() => animator.Set("LevelComplete", true);

    /// <summary>
    /// The graph enters this state only after the Check clip, so the task covers the trail's flight
    /// and the check's appearance.
    /// </summary>
    Task WaitForCheckedAnimationToFinish() => animator.WaitForState(CheckedState);

    Task WaitForLevelCompleteAnimationToFinish() => animator.WaitForState(ClearedState);

    void SetComplete(bool completed) => animator.Set("IsChecked", completed);

    /// <summary>
    /// Badge and check share one place, so exactly one of them is shown.
    /// </summary>
    void SetCheckVisible(bool isVisible)
    {
        check.Active = isVisible;
        badge.Active = !isVisible;
    }

    void SetCount(int count)
    {
        matchesLeftLabel.Text = $"{count}";
        Pop(iconContainer, IconPopScale);
        Pop(badge, LabelPopScale);

        static void Pop(SceneObject o, float scale)
        {
            // Ends a pop that is still running before the next one sets its scale, since several
            // trails may land within one pop.
            Tween.KillAll(o, finish: true);
            o.Scale = new(scale);
            o.ScaleTo(1, PopTweenLength).Delay(PopTweenDelay).Ease(Ease.OutCubic);
        }
    }

    void StartTrailAnimation(IReadOnlyList<Vector3> startPositions)
    {
        // Equal counts mean that the trails already sent account for everything collected. This
        // also stops a repeated call for the same match: after 9 has gone to 6 with three trails,
        // a second call finds 6 and 6 and sends nothing.
        if (realCount == iteratedCount) return;
        // Takes one off per trail but never passes the goal's own count. With 2 missing and three
        // start positions, 2 - 3 gives -1, and the real count of 0 wins.
        iteratedCount = Math.Max(realCount, iteratedCount - startPositions.Count);
        foreach (var start in startPositions) Fly(start);
    }

    void Fly(Vector3 start)
    {
        // Inactive trails are free, since the end of a flight switches them off.
        var trail = Array.Find(trails, trail => !trail.Active);
        if (trail == null)
        {
            Log.Error("Trail animation requests more particleSystem than exist");
            trail = trails[0];
            // With all trails in the air the first is taken over; its old tweens must go, or they
            // would pull it against the new flight.
            Tween.KillAll(trail);
        }

        trail.Active = true;
        trail.Get<Particles>()!.Play();
        var end = iconContainer.WorldPosition;
        // Takes the depth of the icon, so the trail moves only across the screen and not towards
        // or away from it.
        trail.WorldPosition = start with { Z = end.Z };
        // The last flight left the trail at its end scale, so it has to start from 1 again.
        trail.Scale = Vector3.One;
        trail.ScaleTo(TrailEndScale, TrailSeconds).Ease(Ease.OutCubic);
        // The count is read on landing, not at the start. Three trails of a step from 9 to 6
        // therefore each write 6, rather than 8, 7 and 6.
        trail.MoveTo(end, TrailSeconds).Ease(Ease.OutCubic).OnEnd(() =>
        {
            trail.Active = false;
            SetCount(iteratedCount);
            // The check appears with the first trail that lands once iteratedCount is 0, even if
            // others are still flying.
            SetComplete(iteratedCount < 1);
        });
    }
}
