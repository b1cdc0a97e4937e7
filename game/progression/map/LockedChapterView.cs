/*
 * Closes an unreached chapter with a band, plays its opening, and shows the band again at the next
 * closed place. PlayChapterUnlockAnimation stores the target and triggers Open, whose clip drives
 * the band; Disappear follows and at once triggers Appear, and on leaving Disappear the band moves
 * and the completion task ends. The border of the colours travels separately, by a tween on
 * DesaturationOrigin that is published to the shaders each late frame. Both movements read
 * targetPosition, so it is set before either starts.
 */
using System.Numerics;
using Engine;
using Halvark.TechArt;

namespace Tiles;

/// <summary>Closes the place that the player has not reached yet: all above is pale. While it opens no level can be started.</summary>
public sealed class LockedChapterView : Component, IOverlayFlow
{
    const float DesaturationMargin = 140;
    const float DesaturationOriginMoveDelay = 1;
    const float DesaturationOriginMoveDuration = 0.5f;
    const float PassingSeconds = 0.25f;
    const float OpeningSeconds = 3;

    static readonly int Disappear = NameHash.Of("Disappear");

    static readonly Clip<LockedChapterView> Closed = new("Closed", 0.01f) { Tracks = [new((view, time) => view.Band.Opening = time, Curve.Constant(0))] };

    /// <summary>The lock breaks quickly, then clouds and rainbow take their time.</summary>
    static readonly Clip<LockedChapterView> Opening = new("Opening", OpeningSeconds)
    {
        Tracks =
        [
            new((view, time) => view.Band.Opening = time, new Curve(new(0, 0, 0, 1), new(0.6f, 0.6f, 1, 0.45f), new(OpeningSeconds, LockedChapterBand.OpeningSeconds, 0.45f, 0))),
        ],
        Calls = [new(0, view => view.AnimateAwaySaturation()), new(0.3f, view => view.Band.BurstLock()), new(0.6f, view => view.Band.PlayOpened()), new(1.4f, view => view.Band.Sparkle())],
    };

    /// <summary>
    /// Sets Opening back to 0 while the band fades in, so lock, card, clouds and rainbow are whole
    /// again at the new place.
    /// </summary>
    static readonly Clip<LockedChapterView> Appearing = new("Appearing", 0.4f)
    {
        Tracks = [new((view, time) => view.Band.Opening = time, Curve.Constant(0)), new((view, alpha) => view.Band.Alpha = alpha, Curve.Smooth(0, 1, 0.4f))],
    };

    /// <summary>
    /// Disappear has no clip and serves as the moment to move the band. By then Opening has reached
    /// 1.7, where card and clouds are at alpha 0 and the rainbow is fully melted, so the jump is
    /// not seen.
    /// </summary>
    static readonly StateGraph<LockedChapterView> Graph = new()
    {
        States =
        [
            new("Idle") { Clip = Closed },
            new("Open") { Clip = Opening, Next = "Disappear" },
            new("Disappear") { Watcher = () => new AnimatorStateBehaviour() },
            new("Appear") { Clip = Appearing, Next = "Idle" },
        ],
        Transitions = [new("Open") { On = "ChapterUnlocked" }, new("Appear") { From = "Disappear", On = "IsReadyToAppear" }],
    };

    /// <summary>Hidden until the map knows where it belongs.</summary>
    public static readonly Template<LockedChapterView> Template = new(view => new("Locked Chapter")
    {
        Active = false,
        Components = [view, view.Animator = new(Graph), view.AnimatorEventEmitter = new()],
        Children = [(view.Band = LockedChapterBand.Build()).Object, view.DesaturationOrigin = new("Desaturation Origin")],
    });

    /// <summary>
    /// Pending at first; OnEnabled completes it, so that waiting outside an opening ends at once.
    /// </summary>
    TaskCompletionSource unlockCompletion = new();
    /// <summary>
    /// Only Y is ever written, so the band and the origin of the colours stay at X 0 and Z 0.
    /// </summary>
    Vector3 targetPosition;
    Tween? tween;

    public Animator Animator { get; set; } = null!;

    public AnimatorEventEmitter AnimatorEventEmitter { get; set; } = null!;

    public LockedChapterBand Band { get; set; } = null!;

    /// <summary>Here the colours end.</summary>
    public SceneObject DesaturationOrigin { get; set; } = null!;

    public int Order => 3;

    /// <summary>Completed except during an opening.</summary>
    public Task ChapterUnlockAnimationCompletionTask => unlockCompletion.Task;

    public bool IsBlockingPlayer { get; private set; }

    public Vector3 Position => Band.Object.WorldPosition;

    public Task DisplayFlow() => ChapterUnlockAnimationCompletionTask;

    /// <summary>
    /// Places band and colours without a tween and publishes at once, instead of waiting for the
    /// next late frame.
    /// </summary>
    public void Initialize(Vector3 worldPosition)
    {
        targetPosition.Y = worldPosition.Y;
        Band.Object.WorldPosition = DesaturationOrigin.WorldPosition = targetPosition;
        PublishDesaturation();
    }

    /// <summary>Opens the place, and closes the next one from here on.</summary>
    public void PlayChapterUnlockAnimation(Vector3 worldPosition)
    {
        // An opening still under way keeps its task, so those already waiting on it are not left
        // behind.
        if (unlockCompletion.Task.IsCompleted) unlockCompletion = new();
        IsBlockingPlayer = true;
        // The band itself stays put until Disappear is left; only the colours set out earlier,
        // through the clip's first call.
        targetPosition.Y = worldPosition.Y;
        Animator.Trigger("ChapterUnlocked");
    }

    /// <summary>The lock stirs before it breaks.</summary>
    public void Announce(float seconds) => Tween.To(this, () => 0f, part => Band.Trembling = part, 1, seconds).OnEnd(() => Band.Trembling = 0);

    /// <summary>The closed part begins elsewhere from now on. Only its colours take a moment.</summary>
    public void MoveOn(Vector3 worldPosition)
    {
        targetPosition.Y = worldPosition.Y;
        Band.Object.WorldPosition = targetPosition;
        MoveSaturation(0, PassingSeconds);
    }

    /// <summary>Skips what is left of an opening.</summary>
    public void FinishUnlocking()
    {
        tween?.Kill();
        // A trigger not yet used up could otherwise start the opening again from Idle.
        Animator.ClearTrigger("ChapterUnlocked");
        Animator.GoTo("Idle");
        // Needed here because jumping from Open to Idle bypasses Disappear, whose exit normally
        // ends the opening.
        EndUnlocking();
    }

    /// <summary>The colours rise up to the next closed place.</summary>
    public void AnimateAwaySaturation() => MoveSaturation(DesaturationOriginMoveDelay, DesaturationOriginMoveDuration);

    protected override void OnEnabled()
    {
        EndUnlocking();
        AnimatorEventEmitter.OnStateEntered += OnStateEntered;
        AnimatorEventEmitter.OnStateExited += OnStateExited;
    }

    protected override void OnDisabled()
    {
        AnimatorEventEmitter.OnStateEntered -= OnStateEntered;
        AnimatorEventEmitter.OnStateExited -= OnStateExited;

        // Nobody would hear the end of an opening any more.
        EndUnlocking();
    }

    protected override void OnLateFrame() => PublishDesaturation();

    void OnStateEntered(int state)
    {
        // Sends the graph on to Appear as soon as Disappear is entered.
        if (state == Disappear) Animator.Trigger("IsReadyToAppear");
    }

    void OnStateExited(int state)
    {
        if (state != Disappear) return;
        Band.Object.WorldPosition = targetPosition;
        // Releases the player when the fade-in begins, not when it is over.
        EndUnlocking();
    }

    void MoveSaturation(float delay, float seconds)
    {
        // A tween still running would pull the same object towards an older target.
        tween?.Kill();
        tween = DesaturationOrigin.MoveTo(targetPosition, seconds).Delay(delay).Ease(Ease.InQuad);
    }

    /// <summary>
    /// May be called repeatedly: TrySetResult does nothing on a task that is already completed.
    /// </summary>
    void EndUnlocking()
    {
        IsBlockingPlayer = false;
        unlockCompletion.TrySetResult();
    }

    void PublishDesaturation()
    {
        // Shifts the border by the same -96 as the rainbow, so the colours end at the band: an
        // origin at Y 1000 is published as 904.
        var origin = DesaturationOrigin.WorldPosition + new Vector3(0, LockedChapterBand.Height, 0);
        Shader.Global.Set(MapMaterials.DesaturationOrigin, new Vector4(origin, 0)).Set(MapMaterials.DesaturationMargin, DesaturationMargin);
    }
}
