/*
 * Plays a show in three steps: the opening clip brings in the photo and drops the stamp, a pause
 * lets it be seen, and the closing clip flies it along a dashed curve. Leaving the Open state
 * switches the animator off, and a wait switches it on again after two seconds or a tap.
 * CloseWhenShown waits for Idle and for the running animator, then plans the path and leaves,
 * since the closing clip reads its poses from that path.
 */
using System.Numerics;
using Engine;
using Halvark;
using Halvark.TechArt;
using Halvark.UI;

namespace Tiles;

/// <summary>A place is done: its photo gets a stamp, then flies to where it is kept. A tap shortens the show.</summary>
public sealed class ChapterCompletedScreen : UIScreen<ChapterCompletedIntent>, IPressable
{
    /// <summary>The way of the photo, with the dashes that appear on it first.</summary>
    public const float FlightSeconds = 1.05f;

    const float SecondsWithStamp = 2;
    const float OpenLength = 0.56f;
    const int DashesCount = 12;

    static readonly Vector2 PhotoSize = new(736, 736 * 350 / 300f);
    static readonly int Open = NameHash.Of("Open");

    /// <summary>
    /// The stamp's track hands on the clip's own time, so the stamp falls from 0.36 to 0.54 s. The
    /// sound starts at 0.52, just before it lands, and the scraps fly as it does.
    /// </summary>
    static readonly Clip<ChapterCompletedScreen> Opening = new("Opening", OpenLength)
    {
        Tracks =
        [
            new((screen, alpha) => screen.background.Alpha = alpha, Curve.Smooth(0, 1, 0.2f)),
            new((screen, alpha) => screen.photoFade.Alpha = alpha, Curve.Smooth(0, 1, 0.1f)),
            new((screen, scale) => screen.photo.Scale = new(scale), new Curve(new(0, 0.85f, 0, 1.4f), new(0.2f, 1.025f), new(0.28f, 1))),
            new((screen, time) => screen.PoseStamp((time - 0.36f) / 0.18f), Curve.Linear(0, OpenLength, OpenLength)),
        ],
        Calls = [new(0.52f, screen => screen.stamped.Play()), new(0.54f, screen => screen.scraps.Play())],
    };

    static readonly Clip<ChapterCompletedScreen> Closing = new("Closing", FlightSeconds)
    {
        Tracks = [new((screen, time) => screen.PoseFlight(time), Curve.Linear(0, FlightSeconds, FlightSeconds))],
    };

    static readonly StateGraph<ChapterCompletedScreen> Graph = new()
    {
        States =
        [
            new("Hidden"), new("Open") { Clip = Opening, Next = "Idle", Watcher = () => new AnimatorStateBehaviour() }, new("Idle"),
            new("Close") { Clip = Closing, Next = "Off" }, new("Off"),
        ],
        Transitions = [new("Open") { From = "Hidden", On = "Open" }, new("Close") { On = "Close" }],
    };

    public static readonly Template<ChapterCompletedScreen> Template = new(screen =>
    {
        screen.Transparent = true;
        // The back button must not cut in, because only CloseWhenShown plans the path that the
        // closing clip needs.
        screen.AndroidBackClosesScreen = false;
        screen.dashes = [.. Enumerable.Range(0, DashesCount).Select(_ => new SceneObject("Dash") { Box = { Size = new(34, 13) }, Components = [new Image { Sprite = MapArt.Dash, Color = Color.White.WithAlpha(0) }] })];
        screen.photo = PhotoPicture.Build(screen.imagePhoto = new(), PhotoSize.Y, tilt: 4, screen.stamp = new("Postmark")
        {
            Box = { Anchors = Anchors.MiddleAt(0.73f, 0.2f), Size = Art.Fit(Art.Postmark, 380 * 160 / 260f) },
            Components = [screen.stampInk = new() { Sprite = Art.Postmark, Color = Color.Parse("#B02F48").WithAlpha(0) }],
        });
        screen.photo.Add(screen.photoFade);
        return new("Chapter Completed")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen, screen.animator = new(Graph), screen.emitter = new(), screen.stamped],
            Children =
            [
                new Backdrop(screen).Object,
                new("Background")
                {
                    Box = { Anchors = Anchors.Fill },
                    Components = [screen.background, new HitArea()],
                    Children = [Rays.Create(2300, Color.White.WithAlpha(0.5f))],
                },
                .. screen.dashes,
                screen.photo,
                new("Scraps") { Box = { Position = new(140, -260) }, Components = [screen.scraps] },
            ],
        };
    });

    readonly UiGroup background = new() { Alpha = 0 };
    readonly UiGroup photoFade = new() { Alpha = 0 };
    readonly Particles scraps = new() { Settings = MapEffects.Scraps };
    readonly SoundEffectPlayer stamped = GameMixer.Player("stamp");
    readonly BezierPath returnPath = new() { PixelsPerUnit = 1 };
    SceneObject[] dashes = [];
    SceneObject photo = null!;
    SceneObject stamp = null!;
    Image stampInk = null!;
    Image imagePhoto = null!;
    Animator animator = null!;
    AnimatorEventEmitter emitter = null!;
    /// <summary>
    /// Null until the button's screen tells it; the flight then goes to the intent's position
    /// instead.
    /// </summary>
    Vector3? journalButtonPosition;
    bool isSkipping;

    /// <summary>With the seconds for which the stamped photo stays.</summary>
    public event Action<float>? PolaroidStampShowed;

    /// <summary>In the world, told by the screen that has the button.</summary>
    public void SetJournalButtonPosition(Vector3 position) => journalButtonPosition = position;

    /// <summary>
    /// Idle is reached as the opening ends, which is before the pause with the stamp is over.
    /// </summary>
    public Task WaitForIdle() => animator.WaitForState(AnimatorStateIdle);

    /// <summary>
    /// A tap during the opening counts too: the clip plays on, but the pause after it ends at once.
    /// </summary>
    void IPressable.PointerDown(PointerEvent e) => isSkipping = true;

    protected override void OnCreated() => emitter.OnStateExited += OnStateExited;

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        imagePhoto.Sprite = Intent.PhotoSprite;
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        CloseWhenShown().Forget();
    }

    async Task CloseWhenShown()
    {
        await WaitForIdle();
        // Idle alone is not enough, as the animator stands still during the pause. The wait also
        // ends when the screen is gone, and the next line then keeps it from being touched.
        await Wait.Until(() => !this.Exists() || animator.Enabled);
        if (!this.Exists()) return;
        // The button's position is read only now, so it may be told as late as the end of the
        // pause.
        PlanFlight(Object.ToLocal(Intent.MoveToJournal && journalButtonPosition is { } button ? button : Intent.PhotoPosition));
        Leave();
    }

    void OnStateExited(int state)
    {
        if (state != Open) return;
        // Listeners are told the full two seconds, even if a tap makes the pause shorter.
        PolaroidStampShowed?.Invoke(SecondsWithStamp);
        animator.Enabled = false;
        Run(async stop =>
        {
            var end = App.Current.Clock.GameTime + SecondsWithStamp;
            await Wait.Until(() => isSkipping || App.Current.Clock.GameTime >= end, stop);
            animator.Enabled = true;
        });
    }

    /// <summary>In an arc, first upwards or downwards as the goal lies.</summary>
    void PlanFlight(Vector3 goal)
    {
        goal.Z = 0;
        // The curve's bends scale with the goal: for (400, -600) the inner control points are
        // (160, -60) and (400, -210).
        var bend = new Vector3(goal.X, goal.Y * 0.35f, 0);
        returnPath.SetPoints([Vector3.Zero, goal], [Vector3.Zero, bend], [new(goal.X * 0.4f, goal.Y * 0.1f, 0), goal]);
        for (var i = 0; i < dashes.Length; i++)
        {
            // Dash i lies in the middle of its twelfth of the way, from 0.042 for the first to
            // 0.958 for the last. A second point, a tenth of a step further on, gives the
            // direction in which it is turned.
            var (at, next) = (returnPath.Interpolate((i + 0.5f) / dashes.Length), returnPath.Interpolate((i + 0.6f) / dashes.Length));
            dashes[i].Position = at;
            dashes[i].Degrees = new(0, 0, MathF.Atan2(next.Y - at.Y, next.X - at.X) * 180 / MathF.PI);
        }
    }

    /// <summary>It falls onto the photo.</summary>
    void PoseStamp(float part)
    {
        // The clip calls this all through the opening, so the part runs from -2 to about 1.1
        // before it is clamped.
        part = Math.Clamp(part, 0, 1);
        // The ink is at its full 0.86 after a third of the fall, while the scale drops ever
        // faster: 1.45 at half way, 1 at the end.
        stampInk.Color = stampInk.Color.WithAlpha(part > 0 ? 0.86f * MathF.Min(1, part * 3) : 0);
        stamp.Scale = new(1.6f - 0.6f * part * part);
    }

    /// <summary>Dashes show the way, then the photo takes it.</summary>
    void PoseFlight(float time)
    {
        // The photo waits 0.35 s for the dashes, then flies for 0.6 s and arrives at 0.95 s.
        var flight = Math.Clamp((time - 0.35f) / 0.6f, 0, 1);
        // Slow at both ends: a quarter of the time covers 0.0625 of the way, three quarters cover
        // 0.9375.
        flight = flight < 0.5f ? 4 * flight * flight * flight : 1 - MathF.Pow(2 - 2 * flight, 3) / 2;
        photo.Position = returnPath.Interpolate(flight);
        photo.Scale = new(1 - 0.88f * flight);
        // The photo stays opaque until it has arrived and fades in the last 0.1 s; the background
        // is gone by the arrival.
        photoFade.Alpha = Math.Clamp((FlightSeconds - time) / 0.1f, 0, 1);
        background.Alpha = Math.Clamp((0.95f - time) / 0.3f, 0, 1);
        for (var i = 0; i < dashes.Length; i++)
        {
            var isAhead = (i + 0.5f) / dashes.Length > flight;
            // Dashes light up one after another, 0.03 s apart. The last is full at 0.38 s, shortly
            // after the photo starts but long before it gets there, and each goes out as the photo
            // passes its middle.
            dashes[i].Get<Image>()!.Color = Color.White.WithAlpha(isAhead ? Math.Clamp((time - i * 0.03f) / 0.05f, 0, 1) : 0);
        }
    }
}
