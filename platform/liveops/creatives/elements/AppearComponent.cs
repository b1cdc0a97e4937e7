using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Lets a part of a popup come after the others: it swells from this size, or falls when that is larger than its own.</summary>
public sealed class AppearComponent : Component
{
    public float After { get; init; }

    public float From { get; init; }

    protected override void OnEnabled()
    {
        Object.Scale = default;
        var grow = From <= 1 ? Object.ScaleTo(1, 0.28f).Ease(Ease.OutBack) : Object.ScaleTo(1, 0.18f).Ease(Ease.InQuad);
        new Sequence().Pause(After).Call(() => Object.Scale = new(From)).Then(grow);
    }
}
