/*
 * Draws the golden cover of a tile and drives its shader values, tweens and particles. Build makes
 * the scene object and fills the component's fields. Setup must then run before the shader
 * effects, since it makes the values that they write to and that they skip while there are none.
 * From then on OnFrame sets the glint from scene time and place, so that separate tiles shine as
 * one wave. Collecting stops the glint until the next Setup.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Shows a golden tile in place of its face: it glints, breaks in four steps, and flies off when it is collected.</summary>
public sealed class TileGoldenFXController : BaseTileOverlay
{
    public const int MinFragments = 0;
    public const int MaxFragments = 4;

    /// <summary>
    /// These names must match the values that the shader of TileMaterials.Golden reads.
    /// </summary>
    const string FragmentCount = "_BreakAmount";
    const string Icon = "_IconTexture";
    const string GoldValue = "_GoldOverflowValue";
    const string GoldBlend = "_GoldOverflowBlend01";
    const string GlintProgress = "_PassoverTime01";
    const string GlintGlow = "_PassoverGlowPow";
    /// <summary>
    /// At this rate one sweep takes 3.125 seconds.
    /// </summary>
    const float SweepsPerSecond = 0.32f;

    static readonly Color Grey = new(0.6652f, 0.6796f, 0.7768f);

    static readonly Clip<TileGoldenFXController> Collected = new("Collected", 0.5f)
    {
        Tracks = [new((t, v) => t.SetGoldenOverlayEffect(v, v), new(new(0, 0), new(0.1f, 1), new(0.5f, 0)))],
    };

    public static readonly Template<TileGoldenFXController> Template = new(Build);

    public Image WrapperRenderer = null!;
    public Particles FragmentationParticles = null!;
    public ClipPlayer CollectedAnimation = null!;

    /// <summary>The flight to the counter: first sideways, then up.</summary>
    public Curve CollectMoveXCurve { get; init; } = new(new(0, 0, 0, 0.3f), new(1, 1, 1.6f));

    /// <summary>
    /// The dip to -0.05 at a quarter of the time first moves the tile a little away from the
    /// counter's height.
    /// </summary>
    public Curve CollectMoveYCurve { get; init; } = new(new(0, 0), new(0.25f, -0.05f), new(1, 1, 1.8f));
    public float FragmentAnimWaitDurationInSeconds { get; init; } = 1;
    public bool CanDoIdleGlint { get; private set; } = true;

    /// <summary>Out of the bundle of a theme.</summary>
    public LiveOpsEventLook? Theme { get; init; }

    public static SceneObject Build(TileGoldenFXController golden) => new("GoldenTile")
    {
        Components = [golden, golden.CollectedAnimation = new ClipPlayer(Collected)],
        Children =
        [
            new("Wrapper")
            {
                Box = { Size = TileArt.UprightBodySize, Pivot = TileArt.FaceCenter },
                Components = [golden.WrapperRenderer = new Image { Sprite = golden.Theme?.GoldenTile ?? TileArt.BodyGold, Material = TileMaterials.Golden }],
            },
            new("Fragments") { Components = [golden.FragmentationParticles = new Particles { Settings = TileBurst.Fragments with { Colors = golden.Theme?.Crumbs ?? TileBurst.Fragments.Colors } }] },
        ],
    };

    public void Setup(char tileType, Sprite? tileIcon, bool shouldStartGreyed)
    {
        var isKnown = TileType.IsType(tileType);
        ToggleVisible(isKnown);
        if (!isKnown) return;
        // Fresh values also drop any gold overflow left by an earlier collection, which falls back
        // to the material's default of 0. ToggleGrey has to follow, as it writes the glow into
        // them.
        WrapperRenderer.Values = new ShaderValues().Set(FragmentCount, MinFragments).Set(Icon, tileIcon).Set(GlintProgress, 0).Set(GlintGlow, 1);
        CollectedAnimation.Stop();
        CanDoIdleGlint = true;
        ToggleGrey(shouldStartGreyed);
    }

    public void ToggleVisible(bool visible) => Object.Active = visible;

    public void ToggleGrey(bool isUnderneathOtherTile)
    {
        WrapperRenderer.Color = isUnderneathOtherTile ? Grey : Color.White;
        WrapperRenderer.Values?.Set(GlintGlow, isUnderneathOtherTile ? 0.3f : 1);
    }

    public void PlayChippingParticles() => FragmentationParticles.Play();

    /// <summary>Shows so many of the four fragments as broken off.</summary>
    public async Task SetChippingPhase(int value)
    {
        WrapperRenderer.Values?.Set(FragmentCount, (float)Math.Clamp(value, MinFragments, MaxFragments));
        if (value < 1) return;
        // Earlier tweens are brought to their end first, so that a quick second hit does not start
        // from a half-turned shake.
        Tween.KillAll(Object, finish: true);
        Object.Scale = new(0.9f);
        _ = Object.ScaleTo(1, 1).Delay(0.25f).Ease(Ease.Linear);
        _ = Object.ShakeRotation(0.6f, new(15, 0, 0));
        // By default the task ends after 1 second, while the scaling runs on until 1.25.
        await Wait.Seconds(FragmentAnimWaitDurationInSeconds);
    }

    public void SetGoldenOverlayEffect(float value, float blend01)
    {
        WrapperRenderer.Values?.Set(GoldValue, value);
        WrapperRenderer.Values?.Set(GoldBlend, blend01);
    }

    public async Task DoCollectAnimation()
    {
        CanDoIdleGlint = false;
        CollectedAnimation.Play(Collected.Name);
        Object.Scale = new(1.1f);
        _ = Object.ScaleTo(1, 0.4f).Delay(0.15f);
        await Wait.Seconds(Collected.Length);
    }

    /// <summary>Leaves the tile, which has a way of its own. Ends early when the counter goes.</summary>
    public async Task MoveSelfToTileCounter(SceneObject? counterTarget)
    {
        if (counterTarget == null) return;
        var counter = counterTarget.WorldPosition;
        // The target must have a parent. Keeping the world place lets the flight start where the
        // tile is seen.
        Object.MoveUnder(counterTarget.Parent!, keepWorld: true);
        await new Sequence()
            .Then(Object.MoveXTo(counter.X, 0.8f).Ease(CollectMoveXCurve))
            .With(Object.MoveYTo(counter.Y, 0.8f).Ease(CollectMoveYCurve))
            .With(Object.ScaleTo(0.5f, 0.4f).Delay(0.4f).Ease(Ease.InQuart))
            .Late()
            .OnEnd(() =>
            {
                ToggleVisible(false);
                Object.Position = Vector3.Zero;
                Object.Scale = Vector3.One;
            });
    }

    public override void OnDespawned()
    {
        // A tween left running could go on moving an overlay that is in use again.
        Tween.KillAll(Object);
        base.OnDespawned();
    }

    /// <summary>One ramp passes over all golden tiles, from the lower left of the screen to the upper right.</summary>
    internal static float GetShaderFinal(float timeNormalised, float positionNormalised)
    {
        // The value falls from 1 to 0 as the sweep passes: at position 0.5 it is 1 up to time
        // 0.25, 0.5 at time 0.5 and 0 from time 0.75.
        var ahead = positionNormalised - timeNormalised;
        return ahead < -0.25f ? 0 : Math.Clamp((MathF.Min(ahead, 0.25f) + 0.25f) * 2, 0, 1);
    }

    internal float GetShaderT()
    {
        // Only the fraction counts: 5 seconds after loading, 1.6 sweeps give 0.6.
        var sweeps = (App.Current.Clock.GameTime - Object.Scene!.LoadedAt) * SweepsPerSecond;
        return (float)(sweeps - Math.Floor(sweeps));
    }

    internal float GetShaderP()
    {
        // The centre (0, 0) and the lower right (480, -550) both give 0.5, so tiles along that
        // diagonal glint together.
        var place = Object.WorldPosition;
        return (Math.Clamp((place.X + 480) / 960, 0, 1) + Math.Clamp((place.Y + 550) / 1100, 0, 1)) / 2;
    }

    /// <summary>
    /// At 0 the shader's band of light lies beyond the face, so no glint shows.
    /// </summary>
    protected override void OnFrame(float delta) =>
        WrapperRenderer.Values?.Set(GlintProgress, CanDoIdleGlint ? GetShaderFinal(GetShaderT(), GetShaderP()) : 0);
}
