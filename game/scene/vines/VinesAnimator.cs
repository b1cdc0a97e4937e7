/*
 * Grows two mirrored corner vines and starts falling petals when DoReveal is called, and puts them
 * away with Hide. The Intro clip writes grownPart, and OnLateFrame passes it to the shader that
 * uncovers the pictures, while tweens scale the corners up beside it. OnFrame lets the clip player
 * run only while a GameScreen is on top of the navigation stack.
 */
using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The vines that grow from the upper corners of a hard level.</summary>
public sealed class VinesAnimator : Component
{
    const float RevealDelay = 0.2f;
    const float RevealSeconds = 1.5f;
    const float SmallScale = 0.85f;

    /// <summary>Before the background, behind the tiles.</summary>
    const float Distance = 9900;

    const string GrownPart = "_time_override";

    static readonly Color Shadow = Color.Parse("#2A1838").WithAlpha(0.4f);

    /// <summary>
    /// way is 0 at the corner where uv is (0, 1) and about 1 at the opposite one. At 0 nothing
    /// shows; at 0.5 the front is 0.575, so all with a way below 0.425 is opaque and all beyond
    /// 0.575 hidden. The factor 1.15 carries the soft edge of 0.15 past the far corner, so that at
    /// 1 the whole picture is opaque.
    /// </summary>
    static readonly Shader Growing = new("Growing Vine", """
        vec4 shade()
        {
            float way = length(vec2(uv.x, 1.0 - uv.y)) / 1.42;
            return art(picture, uv) * tint * clamp((_time_override * 1.15 - way) / 0.15, 0.0, 1.0);
        }
        """)
    {
        Defaults = new ShaderValues().Set(GrownPart, 0),
    };

    static readonly ParticleSettings Petals = new()
    {
        Sprite = Sprite.Svg("art/parts/scrap", 20, 26),
        Rate = 1.2f,
        Maximum = 12,
        Lifetime = (5, 8),
        Speed = (10, 30),
        Gravity = new(6, -28),
        Size = (14, 24),
        Spin = (-60, 60),
        Rotation = (0, 360),
        Shape = ParticleShape.Box,
        ShapeSize = new(460, 20),
        Colors = [Color.Parse("#FF8FC4"), Color.Parse("#FFB9DA")],
        ColorOverLife = new(new(0, Color.Clear), new(0.1f, Color.White), new(0.8f, Color.White), new(1, Color.Clear)),
    };

    /// <summary>
    /// grownPart stays 0 for the first 0.2 s and reaches 1 at 1.7 s; the petals start when the
    /// growth does.
    /// </summary>
    static readonly Clip<VinesAnimator> Intro = new("Game Vines Anchor Intro", RevealDelay + RevealSeconds)
    {
        Tracks = [new((vines, part) => vines.grownPart = part, new Curve(new(0, 0), new(RevealDelay, 0), new(RevealDelay + RevealSeconds, 1)))],
        Calls = [new(RevealDelay, vines => vines.petals.Play())],
    };

    public static readonly Template<VinesAnimator> Template = new(vines => new("Vines")
    {
        Components = [vines, vines.anchorsAnimation = new ClipPlayer(Intro)],
        Children =
        [
            .. vines.corners = [vines.Corner(new(0, 1, Distance), isMirrored: false), vines.Corner(new(1, 1, Distance), isMirrored: true)],
            new("Petals")
            {
                Components = [new VineAnchor { ViewportPosition = new(0.5f, 0.95f, Distance) }, vines.petals = new() { Settings = Petals, Order = -1 }],
            },
        ],
    });

    readonly Material material = new(Growing);
    SceneObject[] corners = [];
    Particles petals = null!;
    ClipPlayer anchorsAnimation = null!;
    [Service] readonly Camera camera = null!;
    [Service] readonly INavigation navigation = null!;
    float grownPart;

    public void DoReveal()
    {
        foreach (var corner in corners)
        {
            corner.Active = true;
            // A scale tween from an earlier reveal would fight the new one, which starts again
            // from 0.85.
            Tween.KillAll(corner);
            corner.Scale = new(SmallScale);
            corner.ScaleTo(1, RevealSeconds).Delay(RevealDelay).Ease(Ease.OutCirc);
        }

        petals.Object.Active = true;
        anchorsAnimation.Play(Intro.Name);
    }

    public void Hide()
    {
        foreach (var corner in corners)
        {
            Tween.KillAll(corner, finish: true);
            corner.Active = false;
        }

        petals.Object.Active = false;
        anchorsAnimation.Stop();
    }

    protected override void OnCreated()
    {
        // This gives each anchor the camera that it keeps using in its own OnFrame; an anchor
        // without one only logs a warning. Hide then leaves the vines out of sight until DoReveal.
        foreach (var anchor in Object.Below<VineAnchor>(inactive: true)) anchor.ApplyAnchor(camera);
        Hide();
    }

    /// <summary>They grow before the player's eyes, not behind the choice of boosters.</summary>
    protected override void OnFrame(float delta) => anchorsAnimation.Enabled = navigation.Stack is [.., GameScreen];

    /// <summary>
    /// All four pictures, two corners and their shadows, share this one material, so a single value
    /// keeps them in step.
    /// </summary>
    protected override void OnLateFrame() => material.Values.Set(GrownPart, grownPart);

    SceneObject Corner(Vector3 viewportPosition, bool isMirrored)
    {
        // Without a box, a hundred units of a picture are one unit of the world.
        var side = isMirrored ? -1 : 1;
        return new(isMirrored ? "Right" : "Left")
        {
            Components = [new VineAnchor { ViewportPosition = viewportPosition }, new VineWaft()],
            Children = [Picture(Shadow, new(4, -12)), Picture(Color.White, default)],
        };

        // A side of -1 mirrors the picture through its negative x scale and also turns the x
        // offset round, so each picture reaches inwards from its corner, with 20 units hanging
        // over the edge. The shift is not mirrored, so both shadows fall to the lower right.
        SceneObject Picture(Color color, Vector2 shift) => new("Picture")
        {
            Position = new((Art.VineCorner.Size.X / 2 - 20) * side + shift.X, -Art.VineCorner.Size.Y / 2 + 20 + shift.Y, color == Shadow ? 1 : 0),
            Scale = new(100 * side, 100, 1),
            Components = [new Image { Sprite = Art.VineCorner, Color = color, Material = material, Order = -1 }],
        };
    }
}
