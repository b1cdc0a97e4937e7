using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Deals the tiles: they fly onto the board layer by layer, the lowest first.</summary>
public sealed class TileLayerController : Component
{
    readonly List<TileLayer> layers = [];
    Tween? tween;

    public event Action? AnimationCompleted;

    /// <summary>Puts all tiles at their places at once.</summary>
    public bool SkipAnimation { get; set; }

    /// <summary>Lets the screen be uncovered first.</summary>
    public float InitialAnimationDelay { get; init; } = 0.05f;
    public float AnimationDuration { get; init; } = 0.55f;

    /// <summary>How far a layer begins before those below it are complete, 0 to 1.</summary>
    public float LayerBlending { get; init; } = 0.6f;

    /// <summary>The same for the tiles of a layer.</summary>
    public float Falloff { get; init; } = 0.5f;

    public Vector3 StartPosition { get; init; } = new(0, 1150, -600);

    /// <summary>In degrees.</summary>
    public Vector3 StartRotation { get; init; }

    /// <summary>From one tile to the next on the row where they start.</summary>
    public float Spread { get; init; } = 60;

    public Curve InterpolationCurve { get; init; } = new(new(0, 0, 0, 1.2f), new(1, 1));
    public Curve ZOffsetCurve { get; init; } = new(new(0, 0), new(0.5f, -200), new(1, 0));

    /// <summary>How far the deal has come, 0 to 1.</summary>
    public float Time
    {
        get;
        set
        {
            field = value;
            UpdateLayers();
        }
    }

    public void AddLayer(IReadOnlyDictionary<Vector3, BaseTileView> tileViews) => layers.Add(new()
    {
        TileViews = tileViews,
        Falloff = Falloff,
        StartPosition = StartPosition,
        StartRotation = StartRotation,
        Spread = Spread,
        InterpolationCurve = InterpolationCurve,
        ZOffsetCurve = ZOffsetCurve,
    });

    /// <summary>Also ends a running deal, without a report.</summary>
    public void ClearLayers()
    {
        layers.Clear();
        tween?.Kill();
        tween = null;
    }

    public void PlayAnimation()
    {
        if (SkipAnimation)
        {
            Time = 1;
            AnimationCompleted?.Invoke();
            return;
        }

        Time = 0;
        tween?.Kill();
        tween = new Sequence()
            .Pause(InitialAnimationDelay)
            .Then(Tween.To(this, () => Time, value => Time = value, 1, AnimationDuration)
                .Ease(Ease.Linear)
                .OnEnd(() => AnimationCompleted?.Invoke()));
    }

    public void UpdateLayers()
    {
        for (var i = 0; i < layers.Count; i++)
        {
            var (start, end) = ((float)i / layers.Count * (1 - LayerBlending), (i + 1f) / layers.Count);
            layers[i].Factor = TileLayer.PartOf(Time, start, end);
            layers[i].UpdateTileViews();
        }
    }
}
