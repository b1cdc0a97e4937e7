/*
 * Builds the scene objects of one level token and animates them through a state graph. The
 * Animator's parameters drive it: transitions compare State with LevelNodeStates, and
 * AttractAttention chooses between an animated way and a direct one. The clips' tracks feed the
 * private setters Size, Light, Height and Pressing, which change the body, the glow with its
 * balloon, and the button. A second layer sets the opacity of the number independently of the
 * level's state.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The token of a level, which can be tapped. The next one is larger, lit, and has a balloon above it.</summary>
public sealed class LevelToken : Component
{
    const float Width = 150;
    /// <summary>
    /// About 1.27, which brings the 150 wide token to 190.
    /// </summary>
    const float CurrentSize = 190 / Width;

    /// <summary>The upper side of the token lies higher than the middle of its picture.</summary>
    const float Rise = 13;

    /// <summary>
    /// Writes size and light although nothing moves, so that a token coming from Current shrinks
    /// back and loses its glow and balloon.
    /// </summary>
    static readonly Clip<LevelToken> Rest = new("Rest", 0.01f)
    {
        Tracks = [new((token, size) => token.Size = size, Curve.Constant(1)), new((token, light) => token.Light = light, Curve.Constant(0))],
    };

    /// <summary>
    /// Overshoots to about 1.39 at 0.24 seconds and settles at CurrentSize, just where Breathe
    /// begins, so the change of clip shows no jump. The balloon rises from 90 below its place.
    /// </summary>
    static readonly Clip<LevelToken> Grow = new("Grow", 0.4f)
    {
        Tracks =
        [
            new((token, size) => token.Size = size, new Curve(new(0, 1), new(0.24f, CurrentSize * 1.1f), new(0.4f, CurrentSize))),
            new((token, height) => token.Height = height, Curve.Smooth(-90, 0, 0.4f)),
            new((token, light) => token.Light = light, Curve.Smooth(0, 1, 0.4f)),
        ],
    };

    /// <summary>Draws attention now and then. In between nothing moves, so nothing need be drawn.</summary>
    static readonly Clip<LevelToken> Breathe = new("Breathe", 8, loops: true)
    {
        IsCalm = true,
        Tracks =
        [
            new((token, breath) => token.Size = CurrentSize * (1 + 0.04f * breath), new Curve(new(0, 0), new(0.8f, 1), new(1.6f, 0))),
            new((token, height) => token.Height = height, new Curve(new(0, 0), new(0.7f, 10), new(1.9f, -10), new(2.5f, 0))),
            new((token, light) => token.Light = light, Curve.Constant(1)),
        ],
    };

    static readonly Clip<LevelToken> Pop = new("Pop", 0.3f)
    {
        Tracks =
        [
            new((token, size) => token.Size = size, new Curve(new(0, 1), new(0.12f, 1.16f), new(0.3f, 1))),
            new((token, light) => token.Light = light, Curve.Constant(0)),
        ],
    };

    /// <summary>
    /// Must stand below the clips it names: static fields are initialised in textual order, and
    /// further up it would receive nulls. Appear and Complete get no ways from WaysFrom, so they
    /// lead on through Next alone. The conditions read the parameter hashes only when they are
    /// evaluated, so those may be declared later.
    /// </summary>
    static readonly StateGraph<LevelToken> Graph = new()
    {
        States =
        [
            new("Locked") { Clip = Rest },
            new("Appear") { Clip = Grow, Next = "Current" },
            new("Current") { Clip = Breathe },
            new("Complete") { Clip = Pop, Next = "Default" },
            new("Default") { Clip = Rest },
        ],
        Transitions = [.. WaysFrom("Locked"), .. WaysFrom("Current"), .. WaysFrom("Default")],
        Layer1 = new()
        {
            States = [new("Open") { Clip = Fade("Open", 1) }, new("Closed") { Clip = Fade("Closed", 0.7f) }],
            Transitions =
            [
                new("Closed") { From = "Open", If = animator => animator.Bool(IsInLockedChapter) },
                new("Open") { From = "Closed", If = animator => !animator.Bool(IsInLockedChapter) },
            ],
        },
    };

    /// <summary>
    /// Starts at 0.25 instead of 0, so the button answers a touch from the first moment.
    /// </summary>
    static readonly Clip<LevelToken> Press = new("Press", 0.08f)
    {
        Tracks = [new((token, press) => token.Pressing = press, new Curve(new(0, 0.25f, 0, 18), new(0.08f, 1)))],
    };

    /// <summary>
    /// Swings past rest to -0.25, where Pressing gives a scale of 1.0125 and a lift of 1, before it
    /// ends at 0.
    /// </summary>
    static readonly Clip<LevelToken> Release = new("Release", 0.12f)
    {
        Tracks = [new((token, press) => token.Pressing = press, new Curve(new(0, 1, 0, -14), new(0.08f, -0.25f), new(0.12f, 0)))],
    };

    /// <summary>
    /// Has no tracks, so enabling or disabling the button leaves its look alone.
    /// </summary>
    static readonly Clip<LevelToken> Stay = new("Stay", 0.01f);

    SceneObject body = null!;
    SceneObject balloon = null!;
    Image glow = null!;
    UiGroup light = null!;

    /// <summary>
    /// Holds a LevelNodeStates value as an integer; the conditions in WaysFrom cast to compare with
    /// it.
    /// </summary>
    public static int State { get; } = NameHash.Of("State");

    /// <summary>
    /// Matters only together with State: true leads through Appear or Complete, false straight to
    /// the lasting look.
    /// </summary>
    public static int AttractAttention { get; } = NameHash.Of("AttractAttention");

    public static int IsInLockedChapter { get; } = NameHash.Of("IsInLockedChapter");

    public Animator Animator { get; private set; } = null!;

    public HalvarkButton Button { get; private set; } = null!;

    /// <summary>
    /// Read when Height is written, so a new value shows only once a clip next moves the balloon.
    /// </summary>
    public float BalloonX { get; set; }

    public Image Ground { get; private set; } = null!;

    public Label Number { get; private set; } = null!;

    /// <summary>
    /// Scales the body alone; glow and balloon hang beside it and keep their size.
    /// </summary>
    float Size { set => body.Scale = new(value); }

    /// <summary>0: an ordinary level, 1: the next one.</summary>
    float Light
    {
        set
        {
            light.Alpha = value;
            // At 0 the object is switched off, and the glow and balloon with it.
            light.Object.Active = value > 0;
        }
    }

    /// <summary>Of the balloon.</summary>
    float Height { set => balloon.Position = new(BalloonX, 168 + value, 0); }

    /// <summary>
    /// Acts on the button inside the body, so it multiplies with Size instead of overwriting it.
    /// Fully pressed, the button has 95 percent of its size and sits 4 lower.
    /// </summary>
    float Pressing { set => (Ground.Object.Scale, Ground.Object.Position) = (new(1 - 0.05f * value), new(0, -4 * value, 0)); }

    public static LevelToken Build(Action clicked)
    {
        var token = new LevelToken();
        token.Ground = new() { Material = MapMaterials.Things, Layer = MapLayers.Levels };
        token.Number = new() { Size = 46, Material = MapMaterials.Things, Layer = MapLayers.Levels };
        token.glow = new() { Sprite = Art.Glow, Color = Color.Parse("#FFF3A6"), Layer = MapLayers.Route, Order = 2 };
        token.light = new();
        // The root needs no variable, since the returned token is one of its components. The
        // assignments inside the initialiser fill the fields that the clips' setters use.
        _ = new SceneObject("Token")
        {
            Components = [token, token.Animator = new(Graph) { RestartsWhenShown = true }],
            Children =
            [
                new("Light")
                {
                    Components = [token.light],
                    Children =
                    [
                        new("Glow") { Box = { Size = new(400, 300) }, Components = [token.glow] },
                        token.balloon = new("Balloon") { Box = { Size = new(140) }, Components = [new Image { Sprite = Art.Balloon, Layer = MapLayers.Balloon }] },
                    ],
                },
                token.body = new("Body")
                {
                    Children =
                    [
                        new("Button")
                        {
                            Box = { Size = new(Width, Width * 0.9f) },
                            Components =
                            [
                                token.Ground, token.Button = new() { Clicked = clicked }, Pieces.Clicks(),
                                new ButtonAnimation { ActiveStateAnimation = Press, NormalStateAnimation = Release, DisabledAnimation = Stay, EnabledAnimation = Stay },
                            ],
                            Children = [new("Number") { Box = { Size = new(Width, 70), Position = new(0, Rise) }, Components = [token.Number] }],
                        },
                    ],
                },
            ],
        };
        return token;
    }

    /// <summary>
    /// Lists the ways out of one lasting state, leaving out the way to itself. When
    /// AttractAttention is true both the animated and the plain condition hold, so the animated way
    /// comes first: from Locked with State 1 it is Appear, and then Current.
    /// </summary>
    static IEnumerable<Transition> WaysFrom(string from)
    {
        if (from != "Locked") yield return new("Locked") { From = from, If = animator => animator.Int(State) == (int)LevelNodeStates.Locked };
        if (from != "Current")
        {
            yield return new("Appear") { From = from, If = animator => animator.Int(State) == (int)LevelNodeStates.Current && animator.Bool(AttractAttention) };
            yield return new("Current") { From = from, If = animator => animator.Int(State) == (int)LevelNodeStates.Current };
        }

        if (from != "Default")
        {
            yield return new("Complete") { From = from, If = animator => animator.Int(State) == (int)LevelNodeStates.Default && animator.Bool(AttractAttention) };
            yield return new("Default") { From = from, If = animator => animator.Int(State) == (int)LevelNodeStates.Default };
        }
    }

    /// <summary>
    /// Replaces only the alpha, so the ink chosen for the number survives.
    /// </summary>
    static Clip<LevelToken> Fade(string name, float alpha) =>
        new(name, 0.01f) { Tracks = [new((token, a) => token.Number.Color = token.Number.Color.WithAlpha(a), Curve.Constant(alpha))] };
}
