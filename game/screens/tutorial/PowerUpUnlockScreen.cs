/*
 * Plays the unlocking of a power-up as a chain of animator states. "Open" starts Unlock, which
 * runs on into Idle; entering Idle calls ReturnToBar, which aims the path at the button and
 * triggers Return, and the landing ends in FTUE Hidden. There the screen waits for its opener, who
 * calls ShowHintText and later PlayCloseAnimation. On the way two task sources report that the
 * lock has broken and that the power-up has landed. Leaving the Close state closes the screen.
 */
using System.Numerics;
using Engine;
using Halvark;
using Halvark.TechArt;

namespace Tiles;

/// <summary>
/// A power-up breaks its lock, flies down to its place, and a hand shows the player where it is now. The tutorial
/// that opened the screen says when the hint appears and when all of it ends.
/// </summary>
public sealed class PowerUpUnlockScreen : AddressableUiScreen<PowerUpUnlockScreenIntent>
{
    /// <summary>
    /// The scale of the power-up in the middle of the screen; in the bar it is 1.
    /// </summary>
    const float Large = 2.2f;
    const float LockSize = 330;
    /// <summary>
    /// Seconds into Unlock at which the lock breaks. The swap to the broken pieces, the ring, the
    /// sound and the first task source all depend on it.
    /// </summary>
    const float Break = 0.75f;
    const float FlySeconds = 0.6f;
    const string HighlightColour = "#C8413F";

    static readonly Vector2 Middle = new(0, 244);
    /// <summary>
    /// The emitter reports states by the hash of their name, so these texts must match the names in
    /// Graph.
    /// </summary>
    static readonly int IdleState = NameHash.Of("Idle");
    static readonly int FtueHiddenState = NameHash.Of("FTUE Hidden");
    static readonly int ClosingState = NameHash.Of("Close");

    /// <summary>
    /// Lasts 1.6 seconds. The power-up grows a little past its full size by 0.3 and settles by 0.4,
    /// the lock shakes from 0.42 on and breaks at 0.75. Then the pieces replace the whole lock, fly
    /// apart and have faded by 1.39.
    /// </summary>
    static readonly Clip<PowerUpUnlockScreen> Unlock = new("Unlock", Break + 0.85f)
    {
        Tracks =
        [
            new((s, alpha) => s.show.Alpha = alpha, Curve.Smooth(0, 1, 0.2f)),
            new((s, scale) => s.copy.Scale = new(scale), new Curve(new(0, 0.6f, 0, 9), new(0.3f, Large * 1.06f), new(0.4f, Large))),
            new((s, degrees) => s.rays.Degrees = new(0, 0, degrees), new Curve(new(0, 0, 0, 14), new(Break + 0.85f, 25, 14))),
            new((s, size) => s.glow.Box.Size = new(size), new Curve(new(0, 300), new(Break, 640), new(Break + 0.25f, 1000), new(Break + 0.85f, 900))),
            new((s, x) => s.padlock.Box.Position = new(x, -150), new Curve(new(0.42f, 0), new(0.47f, 14), new(0.54f, -14), new(0.61f, 12), new(0.68f, -10), new(Break, 0))),
            new((s, y) => s.shackle.Box.Position = new(0, y), new Curve(new(Break, 0, 0, 700), new(Break + 0.16f, 60), new(Break + 0.64f, -420, -1500))),
            new((s, x) => (s.left.Box.Position, s.right.Box.Position) = (s.left.Box.Position with { X = -x }, s.right.Box.Position with { X = x }), new Curve(new(Break, 0, 0, 500), new(Break + 0.24f, 50), new(Break + 0.64f, 80))),
            new((s, y) => (s.left.Box.Position, s.right.Box.Position) = (s.left.Box.Position with { Y = y }, s.right.Box.Position with { Y = y }), new Curve(new(Break + 0.16f, 0), new(Break + 0.64f, -460, -1800))),
            new((s, alpha) => s.padlockFade.Alpha = alpha, new Curve(new(0, 0), new(0.2f, 1), new(Break + 0.3f, 1), new(Break + 0.64f, 0))),
            new((PowerUpUnlockScreen s, bool isBroken) => s.IsBroken = isBroken, (0, false), (Break, true)),
            new((s, size) => s.ring.Object.Box.Size = new(size), new Curve(new(Break, 200), new(Break + 0.35f, 900))),
            new((s, alpha) => s.ring.Color = Inks.Sun.WithAlpha(alpha), new Curve(new(0, 0), new(Break - 0.01f, 0), new(Break, 0.9f), new(Break + 0.35f, 0))),
        ],
        Calls = [new(Break, s => s.TriggerPowerupUnlock())],
    };

    /// <summary>
    /// The path moves the place while the scale goes from 2.2 to 1, so the power-up arrives in the
    /// size of the bar. The backdrop is gone after 0.48 seconds, before the landing.
    /// </summary>
    static readonly Clip<PowerUpUnlockScreen> Return = new("Return", FlySeconds)
    {
        Tracks =
        [
            new((s, time) => s.path.TargetTime = time, Curve.Smooth(0, 1, FlySeconds)),
            new((s, scale) => s.copy.Scale = new(scale), Curve.Smooth(Large, 1, FlySeconds)),
            new((s, alpha) => s.show.Alpha = alpha, Curve.Smooth(1, 0, FlySeconds * 0.8f)),
        ],
    };

    /// <summary>
    /// Starts and ends at scale 1, where Return stops, so there is no jump.
    /// </summary>
    static readonly Clip<PowerUpUnlockScreen> Land = new("Land", 0.2f)
    {
        Tracks = [new((s, scale) => s.copy.Scale = new(scale), new Curve(new(0, 1), new(0.08f, 1.12f), new(0.2f, 1)))],
    };

    static readonly Clip<PowerUpUnlockScreen> Vanish = new("Vanish", 0.2f) { Tracks = [new((s, alpha) => s.hint.Alpha = alpha, Curve.Smooth(1, 0, 0.2f))] };

    /// <summary>
    /// Must stay below the clips: static fields are set in the order of the text, and a clip
    /// declared later would still be null here. Return is accepted only from Idle, while Open and
    /// Close name no state to come from. States made by Reported tell the emitter when they are
    /// entered and left; the others pass in silence.
    /// </summary>
    static readonly StateGraph<PowerUpUnlockScreen> Graph = new()
    {
        States =
        [
            new("Hidden"),
            new("Unlock") { Clip = Unlock, Next = "Idle" },
            Reported("Idle"),
            new("Return") { Clip = Return, Next = "FTUE Idle" },
            Reported("FTUE Idle", Land, "FTUE Hidden"),
            Reported("FTUE Hidden"),
            Reported("Close", Vanish, "Off"),
            new("Off"),
        ],
        Transitions =
        [
            new("Unlock") { On = "Open" },
            new("Return") { From = "Idle", On = "ReturnPowerup" },
            new("Close") { On = "Close" },
        ],
    };

    public static readonly Template<PowerUpUnlockScreen> Template = new(screen =>
    {
        screen.Transparent = true;
        screen.AndroidBackClosesScreen = false;
        // The path moves "Place" and the clips scale "Power-up" inside it, so the two do not
        // overwrite each other. Only the backdrop is under "Show", so that it can fade while the
        // power-up stays visible.
        return new("Power-up Unlocked")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen, new Animator(Graph), new AnimatorEventEmitter(), screen.path, screen.lockBroken],
            Children =
            [
                new("Show")
                {
                    Box = { Anchors = Anchors.Fill },
                    Components = [screen.show],
                    Children =
                    [
                        new("Dim") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Color = Inks.Dim, FillsWindow = true }] },
                        screen.rays = new("Rays") { Box = { Size = new(1700, 1700), Position = Middle }, Components = [new Image { Sprite = Art.Rays, Color = Inks.Sun.WithAlpha(0.3f) }] },
                        screen.glow = new("Glow") { Box = { Position = Middle }, Components = [new Image { Sprite = Art.Glow, Color = Inks.Sun.WithAlpha(0.75f) }] },
                    ],
                },
                new("Start") { Box = { Position = Middle }, Components = [screen.startPoint] },
                screen.end = new("End") { Components = [screen.endPoint] },
                screen.place = new("Place") { Box = { Position = Middle }, Children = [screen.copy = new("Power-up") { Box = { Size = new(212, 212) } }] },
                screen.padlock = new("Lock")
                {
                    Box = { Size = new(LockSize, LockSize), Position = new(0, Middle.Y - 150) },
                    Components = [screen.padlockFade],
                    Children = [screen.whole = Piece(Art.Lock), screen.shackle = Piece(Art.LockShackle), screen.left = Piece(Art.LockLeft), screen.right = Piece(Art.LockRight)],
                },
                new("Ring") { Box = { Position = Middle }, Components = [screen.ring = new Image { Sprite = Art.Ring }] },
                new("Hint")
                {
                    Box = { Anchors = Anchors.Bottom, Size = new(836, 150), Position = new(0, 610) },
                    Components = [screen.hint, new Image { Sprite = Art.Card }],
                    Children = [Texts.Place(screen.powerupHintText, "undo_tutorial/hint", Anchors.Fill, new(-80, -40), new(0, 4))],
                },
                (screen.pointer = TutorialPointer.Template.Create()).Object,
            ],
        };

        // All pieces share one size and position, so the broken parts take over exactly where the
        // whole lock was.
        static SceneObject Piece(Sprite sprite) => new(sprite.Name) { Box = { Size = new(LockSize, LockSize) }, Components = [new Image { Sprite = sprite }] };
    });

    [Service] readonly CurrentGameScreen currentGameScreen = null!;

    readonly UiGroup show = new() { Alpha = 0 };
    readonly UiGroup padlockFade = new() { Alpha = 0 };
    readonly UiGroup hint = new() { Alpha = 0 };
    readonly UIFollowPathControlPoint startPoint = new() { OutHandle = new(-260, 60, 0) };
    readonly UIFollowPathControlPoint endPoint = new() { InHandle = new(-120, 320, 0) };
    readonly UIFollowPath path;
    readonly SoundEffectPlayer lockBroken = GameMixer.Player("lock");
    readonly Label powerupHintText = Texts.Heading(46);
    /// <summary>
    /// Made in OnScreenLoaded, since it depends on the intent; Unlock must not reach the break
    /// before that.
    /// </summary>
    PowerUpLook? look;
    TutorialPointer pointer = null!;
    SceneObject rays = null!, glow = null!, end = null!, place = null!, copy = null!, padlock = null!, whole = null!, shackle = null!, left = null!, right = null!;
    Image ring = null!;

    /// <summary>
    /// Swaps the whole lock for its three pieces. Unlock sets it to false at its start, so the
    /// pieces do not show before the break.
    /// </summary>
    bool IsBroken
    {
        set
        {
            whole.Active = !value;
            shackle.Active = left.Active = right.Active = value;
        }
    }

    /// <summary>
    /// The path is made here because a field initializer cannot refer to the two points, which are
    /// instance fields.
    /// </summary>
    public PowerUpUnlockScreen() => path = new() { ControlPoints = [startPoint, endPoint] };

    /// <summary>The lock has just broken.</summary>
    public TaskCompletionSource UnlockPlayedInTheMiddleTcs { get; } = new();

    /// <summary>The power-up lies in its place.</summary>
    public TaskCompletionSource PowerUpReturnedDownTcs { get; } = new();

    /// <summary>
    /// Needs the label to be in place already: this throws if its object has no LocalisedLabel.
    /// </summary>
    public void SetHintTerm(string term) => powerupHintText.Object.Get<LocalisedLabel>()!.Term = term;

    /// <summary>It closes once it has vanished.</summary>
    public override Task StartCloseAnimation() => Task.CompletedTask;

    /// <summary>Now the player is to use it.</summary>
    public void ShowHintText()
    {
        // The pointer is only switched on here. ReturnToBar has moved it to the button, so call
        // this after PowerUpReturnedDownTcs has completed.
        hint.FadeTo(1, 0.2f);
        pointer.SetActive(true);
    }

    /// <summary>The copy makes way while something else is explained.</summary>
    public void SetPowerUpVisible(bool visible) => copy.Active = visible;

    /// <summary>
    /// Returns at once: the hint fades for 0.2 seconds in the Close state, and the screen leaves
    /// when that state ends.
    /// </summary>
    public void PlayCloseAnimation()
    {
        pointer.SetActive(false);
        Animator!.Trigger("Close");
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        powerupHintText.Object.Get<LocalisedLabel>()!.Set("Param0", HighlightColour);
        // Looks locked until TriggerPowerupUnlock makes it available at the break. Badge and
        // ribbon stay off, as this copy is only for show.
        look = new(Art.Item(Intent.PowerUpType)) { IsAvailable = false };
        look.Badge.Object.Active = false;
        look.ShowRibbon(null);
        copy.Add(look);
        copy.Add(look.Body);
        var emitter = Object.Get<AnimatorEventEmitter>()!;
        emitter.OnStateEntered += OnAnimatorStateEntered;
        emitter.OnStateExited += state =>
        {
            // The exits of other reported states are ignored, or the screen would already leave
            // when Idle ends.
            if (state == ClosingState) Leave();
        };
    }

    /// <summary>
    /// Without a clip and a next state, the animator rests in the state until a trigger moves it
    /// on, as in Idle and FTUE Hidden.
    /// </summary>
    static State<PowerUpUnlockScreen> Reported(string name, Clip<PowerUpUnlockScreen>? clip = null, string? next = null) =>
        new(name) { Clip = clip, Next = next, Watcher = () => new AnimatorStateBehaviour() };

    void TriggerPowerupUnlock()
    {
        lockBroken.Play();
        look!.IsAvailable = true;
        // Try, because the source can be completed only once and SetResult would throw the second
        // time.
        UnlockPlayedInTheMiddleTcs.TrySetResult();
    }

    void OnAnimatorStateEntered(int state)
    {
        if (state == IdleState) ReturnToBar();
        else if (state == FtueHiddenState || state == ClosingState) PowerUpReturnedDownTcs.TrySetResult();
    }

    void ReturnToBar()
    {
        // If the current screen is no GameScreen or has no such button, the end stays where the
        // template put it, and the power-up and the pointer go there.
        if ((currentGameScreen.Screen as GameScreen)?.PowerUpViewsContainer.GetPowerUpTransform(Intent.PowerUpType) is { } button)
            end.WorldPosition = button.WorldPosition;
        pointer.MoveTo(end.WorldPosition);
        path.Target = place;
        // Only after the end has moved, so that the curve leads to the button and not to the old
        // place.
        path.UpdatePath();
        // Comes last, because Return starts to move the target along the path.
        Animator!.Trigger("ReturnPowerup");
    }
}
