/*
 * Draws one piece of a picture as a card with signs on one side and the photo on the other, and
 * animates the change between them. The graph picks a clip from the animator's State, while Show
 * chooses the signs and the card's ground; whoever uses a piece has to supply both. PoseWin
 * computes the whole look of a win from a single time, so the resting clips are just its first and
 * last moments. The objects in Parts are handed out for the owner to place.
 */
using System.Numerics;
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>What is seen of a piece: a card that tells what can be done there. When the piece is won, a stamp falls on the card, and it turns.</summary>
sealed class SegmentLook : Component
{
    /// <summary>The white line between two pieces.</summary>
    const float Cut = 6;

    /// <summary>A piece that is less high has smaller signs.</summary>
    const float UsualHeight = 300;

    const float StampSeconds = 0.18f;
    public const float TurnsAt = 0.42f;
    public const float TurnSeconds = 0.42f;
    /// <summary>
    /// The turn runs from 0.42 to 0.84 seconds, and the win ends at 1.2, which leaves 0.36 seconds
    /// for the light to fade.
    /// </summary>
    const float LandsAt = TurnsAt + TurnSeconds;
    const float WinSeconds = LandsAt + 0.36f;

    /// <summary>Until the light on the picture is brightest, when it lies.</summary>
    const float ShineSeconds = 0.1f;
    const float JoinSeconds = 0.35f;

    static readonly Sprite OpenCard = Sprite.Svg("art/parts/piece-open", 120, 120, new(44));
    static readonly Sprite TodayCard = Sprite.Svg("art/parts/piece-today", 120, 120, new(44));
    static readonly Sprite PlayGlyph = Sprite.Svg("art/glyphs/play", 96, 96);

    /// <summary>
    /// The resting looks are poses of the win, at time 0 or at its end, so no jump can be seen when
    /// Winning hands over to Completed. They make no calls, so a piece that was won earlier appears
    /// without stamp sounds or scraps.
    /// </summary>
    static readonly Clip<SegmentLook> Closed = Still("Closed", time: 0, gap: Cut);
    static readonly Clip<SegmentLook> Won = Still("Won", WinSeconds, Cut);
    static readonly Clip<SegmentLook> Joined = Still("Joined", WinSeconds, gap: 0);

    /// <summary>The next piece to play breathes.</summary>
    static readonly Clip<SegmentLook> Inviting = new("Inviting", 1.6f, loops: true)
    {
        IsCalm = true,
        Tracks = [new((look, scale) => look.play.Scale = new(scale), new Curve(new(0, 1), new(0.8f, 1.06f), new(1.6f, 1)))],
    };

    /// <summary>
    /// The track passes the elapsed time itself to PoseWin. The two calls add what a pose cannot
    /// hold: sounds, particles and the order of the objects.
    /// </summary>
    static readonly Clip<SegmentLook> Winning = new("Winning", WinSeconds)
    {
        Tracks = [new((look, time) => look.PoseWin(time), Curve.Linear(0, WinSeconds, WinSeconds))],
        Calls = [new(StampSeconds, look => look.Stamp()), new(LandsAt, look => look.Land())],
    };

    /// <summary>The pieces of a whole picture grow together.</summary>
    static readonly Clip<SegmentLook> Joining = new("Joining", JoinSeconds) { Tracks = [new((look, gap) => look.Gap = gap, Curve.Smooth(Cut, 0, JoinSeconds))] };

    /// <summary>
    /// From New a piece goes straight to its resting look, without a win; the way that fits every
    /// state stands last among these, as a fallback. A playable piece thus passes through Closed.
    /// One that goes from Playable to Clear still plays Winning, then passes Completed and Joining,
    /// because each step has its own way.
    /// </summary>
    public static readonly StateGraph<SegmentLook> Graph = new()
    {
        States =
        [
            new("New"), new("Closed") { Clip = Closed }, new("Playable") { Clip = Inviting }, new("Winning") { Clip = Winning, Next = "Completed" },
            new("Completed") { Clip = Won }, new("Joining") { Clip = Joining, Next = "Clear" }, new("Clear") { Clip = Joined },
        ],
        Transitions =
        [
            Way("New", "Completed", state => state == DailyChallengeSegmentState.Completed),
            Way("New", "Clear", state => state == DailyChallengeSegmentState.Clear),
            Way("New", "Closed", state => true),
            Way("Closed", "Playable", state => state == DailyChallengeSegmentState.Playable),
            Way("Closed", "Winning", state => state > DailyChallengeSegmentState.Playable),
            Way("Playable", "Closed", state => state < DailyChallengeSegmentState.Playable),
            Way("Playable", "Winning", state => state > DailyChallengeSegmentState.Playable),
            Way("Completed", "Joining", state => state == DailyChallengeSegmentState.Clear),
            Way("Completed", "Closed", state => state < DailyChallengeSegmentState.Completed),
            Way("Clear", "Completed", state => state == DailyChallengeSegmentState.Completed),
            Way("Clear", "Closed", state => state < DailyChallengeSegmentState.Completed),
        ],
    };

    /// <summary>
    /// Pressing scales the card alone. The scale of the leaf belongs to PoseWin, so the two do not
    /// overwrite each other.
    /// </summary>
    static readonly Clip<SegmentLook> PressDown = new("Press", 0.08f) { Tracks = [new((look, scale) => look.card.Scale = new(scale), Curve.Smooth(1, 0.95f, 0.08f))] };
    static readonly Clip<SegmentLook> Release = new("Release", 0.12f) { Tracks = [new((look, scale) => look.card.Scale = new(scale), Curve.Smooth(0.95f, 1, 0.12f))] };
    /// <summary>
    /// Enabling and disabling the button leave the look as it is, since Show and the graph already
    /// take care of it.
    /// </summary>
    static readonly Clip<SegmentLook> Nothing = new("Nothing", 0);

    static readonly Color PaleGround = Color.Parse("#F3ECDF");
    static readonly Color StampInk = Color.Parse("#B02F48");

    readonly Image ground = new() { Sprite = OpenCard };
    readonly Image ink = new() { Sprite = Art.Postmark };
    readonly Image flash = new();
    readonly Particles scraps = new() { Settings = MapEffects.Scraps with { Burst = 12, Maximum = 12, Speed = (260, 640), Lifetime = (0.7f, 1.2f) } };
    /// <summary>
    /// With a rate of 0 no sparks flow by themselves; they come as a burst when Land plays them.
    /// </summary>
    readonly Particles sparks = new() { Settings = MapEffects.Sparks with { Rate = 0, Burst = 18, Maximum = 18, Size = (36, 84), ShapeSize = new(200, 140) } };
    readonly SoundEffectPlayer stamped = GameMixer.Player("stamp");
    readonly SoundEffectPlayer landed = GameMixer.Player("match");
    readonly UIState<DailyChallengeSegmentState> signs;
    readonly UIState<AdIconState> adSigns;
    readonly PicturePiece piece, paleCopy;
    readonly UiGroup signsFade = new();
    readonly SceneObject card, leaf, photo, play, shadow, stamp;

    /// <param name="place">In the picture, as parts of its size.</param>
    /// <param name="frame">The size of the picture.</param>
    public SegmentLook(Rect place, Vector2 frame)
    {
        (piece, paleCopy) = (new(place, frame), new(place, frame) { Color = Color.White.WithAlpha(0.5f) });
        play = Pieces.Picture(ButtonStyle.Green.Round, 132, position: new(0, 36));
        play.Add(Pieces.Picture(PlayGlyph, 66, position: new(4, 3)));
        var film = Pieces.Picture(Art.Film, 104, position: new(0, 36));
        var loading = Pieces.Picture(Art.Film, 104, Color.White.WithAlpha(0.6f), new(0, 36));
        loading.Get<Image>()!.Material = PowerUpLook.Grey;
        var offline = Pieces.Picture(Art.NoNetwork, 88, Inks.Off, new(0, 36));
        var locked = Pieces.Picture(Art.Lock, 88);
        var waiting = Sign("Waiting", "2.02/daily_challenge/segment_timer_template", Timer, Pieces.Picture(Art.Clock, 100, position: new(0, 36)));
        var forAdvert = Sign("For Advert", "daily_challenge/watch_ad", Hint, film, loading, offline);
        var today = Sign("Today", "daily_challenge/segment_today", new(), play);
        // Won states have no sign of their own, as the card is turned away by then.
        signs = new()
        {
            [DailyChallengeSegmentState.Locked] = new(locked),
            [DailyChallengeSegmentState.LockedWithTimer] = new(waiting),
            [DailyChallengeSegmentState.Unlockable] = new(forAdvert),
            [DailyChallengeSegmentState.Playable] = new(today),
        };
        // The film stands for both the old icons and an advert that is ready.
        adSigns = new()
        {
            [AdIconState.OldIcons] = new(film),
            [AdIconState.NoNetwork] = new(offline),
            [AdIconState.AdLoading] = new(loading),
            [AdIconState.AdReady] = new(film),
        };
        stamp = new("Stamp") { Box = { Size = Art.Fit(Art.Postmark, 170) }, Degrees = new(0, 0, -12), Components = [ink] };
        card = new("Card")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [ground],
            Children =
            [
                new("Signs")
                {
                    // The signs follow the height of the piece: 300 gives scale 1, while 150 would
                    // give 0.5 and is held at 0.7, and 360 would give 1.2 and is held at 1.1.
                    Box = { Size = default },
                    Scale = new(Math.Clamp(place.Height * frame.Y / UsualHeight, 0.7f, 1.1f)),
                    Components = [signsFade],
                    Children = [locked, waiting, forAdvert, today],
                },
                stamp,
            ],
        };
        shadow = new("Shadow") { Box = { Anchors = Anchors.Fill, Size = new(90) }, Components = [new Image { Sprite = Art.Glow, Color = Inks.Dim, Fit = ImageFit.Stretch }] };
        photo = new("Photo") { Box = { Anchors = Anchors.Fill }, Components = [piece], Children = [new("Flash") { Box = { Anchors = Anchors.Fill }, Components = [flash] }] };
        // The leaf starts smaller than its place by the cut, and Gap later brings it to full size.
        // The page below keeps its cut.
        leaf = new("Leaf") { Box = { Anchors = Anchors.Fill, Size = new(-Cut) }, Children = [card, photo] };
        var page = new SceneObject("Page") { Box = { Anchors = Anchors.Fill, Size = new(-Cut) }, Components = [new Image { Color = PaleGround }, paleCopy] };
        // From back to front: the pale page that is seen while the leaf is narrow, the shadow, the
        // leaf, and the effects over them.
        Parts = [page, shadow, leaf, new("Effects") { Box = { Size = default }, Components = [scraps, sparks, stamped, landed] }];
    }

    public IReadOnlyList<SceneObject> Parts { get; }

    public Sprite? Picture { set => piece.Sprite = paleCopy.Sprite = value; }

    public LocalisedLabel Timer { get; } = new();

    /// <summary>Below the sign for an advert.</summary>
    public LocalisedLabel Hint { get; } = new();

    public AdIconState AdIcon { set => adSigns.SetState(value); }

    float Gap { set => leaf.Box.Size = new(-value); }

    /// <summary>A won piece keeps its signs: they are seen until it has turned.</summary>
    public void Show(DailyChallengeSegmentState state)
    {
        signs.SetState(state);
        // A won piece also keeps its ground, so a card for today does not change colour under the
        // falling stamp.
        if (state <= DailyChallengeSegmentState.Playable) ground.Sprite = state == DailyChallengeSegmentState.Playable ? TodayCard : OpenCard;
    }

    public static ButtonAnimation CreateButtonAnimation() =>
        new() { ActiveStateAnimation = PressDown, NormalStateAnimation = Release, DisabledAnimation = Nothing, EnabledAnimation = Nothing };

    /// <summary>
    /// A clip without length whose constant tracks set the pose and the gap together, so neither is
    /// left over from the state before.
    /// </summary>
    static Clip<SegmentLook> Still(string name, float time, float gap) =>
        new(name, 0) { Tracks = [new((look, at) => look.PoseWin(at), Curve.Constant(time)), new((look, size) => look.Gap = size, Curve.Constant(gap))] };

    /// <summary>
    /// The animator's State holds the number of a DailyChallengeSegmentState, and the order of that
    /// enum decides the comparisons in the graph.
    /// </summary>
    static Transition Way(string from, string to, Func<DailyChallengeSegmentState, bool> fits) =>
        new(to) { From = from, If = animator => fits((DailyChallengeSegmentState)animator.Int("State")) };

    static SceneObject Sign(string name, string term, LocalisedLabel text, params SceneObject[] pictures)
    {
        text.Term = term;
        return new(name)
        {
            Box = { Size = default },
            Children = [.. pictures, new("Text") { Box = { Size = new(272, 60), Position = new(0, -74) }, Components = [Texts.Heading(44), text] }],
        };
    }

    /// <summary>The stamp falls, the card rises and turns over, and its picture shines as it lies down.</summary>
    void PoseWin(float time)
    {
        // At 0.09 seconds fall is 0.5: the stamp has shrunk from 1.7 to 1.525, its ink is at full
        // strength and the signs are half gone. At time 0 the ink has no alpha, which keeps the
        // stamp out of sight on a closed card.
        var fall = Math.Clamp(time / StampSeconds, 0, 1);
        ink.Color = StampInk.WithAlpha(time > 0 ? 0.86f * MathF.Min(1, fall * 3) : 0);
        stamp.Scale = new(1.7f - 0.7f * fall * fall);
        signsFade.Alpha = 1 - fall;

        // At 0.63 seconds turn is 0.5, and the photo takes the place of the card. The width of the
        // leaf is zero at that moment, so the exchange is not seen.
        var turn = Smooth(Math.Clamp((time - TurnsAt) / TurnSeconds, 0, 1));
        (card.Active, photo.Active) = (turn < 0.5f, turn >= 0.5f);
        // Rises from 0 to 1 and back during the turn; it enlarges the leaf by up to 16 percent and
        // darkens the shadow with it.
        var height = MathF.Sin(turn * MathF.PI);
        // The cosine is negative in the second half; its absolute value keeps the photo from being
        // mirrored.
        leaf.Scale = new(MathF.Abs(MathF.Cos(turn * MathF.PI)) * (1 + 0.16f * height), 1 + 0.16f * height, 1);
        (shadow.Active, shadow.Scale) = (height > 0.01f, new(MathF.Abs(MathF.Cos(turn * MathF.PI)), 1, 1));
        shadow.Get<Image>()!.Color = Inks.Dim.WithAlpha(Inks.Dim.A * height);
        // The smaller of a rise and a fall: 0 at 0.74 seconds, 1 at 0.84 when the leaf lies, 0.5
        // at 1.02 and 0 at the end. The clamp removes the negative values before the rise.
        var shine = MathF.Min(1 + (time - LandsAt) / ShineSeconds, (WinSeconds - time) / (WinSeconds - LandsAt));
        flash.Color = Color.White.WithAlpha(0.6f * Math.Clamp(shine, 0, 1));
    }

    /// <summary>
    /// Runs from 0 to 1 with no speed at either end, and gives 0.5 at the middle, on which the
    /// exchange of card and photo relies.
    /// </summary>
    static float Smooth(float part) => part * part * (3 - 2 * part);

    void Stamp()
    {
        // Over its neighbours as it turns.
        Object.Index = int.MaxValue;
        stamped.Play();
        scraps.Play();
    }

    void Land()
    {
        // Called at 0.84 seconds, when the turn is complete and the light is at its brightest.
        landed.Play();
        sparks.Play();
    }
}
