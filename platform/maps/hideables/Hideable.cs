using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Corvel.Parlo.Maps.Hideables.Behaviours;

/// <summary>Is seen only from afar, or only from near.</summary>
public sealed class Hideable : MapObjectBehaviour
{
    public enum Mode
    {
        HideWhenZoomed = 0,
        ShowWhenZoomed = 1,
    }

    public Mode VisibilityMode { get; init; }

    /// <summary>Above this zoom value the view counts as near.</summary>
    public float ZoomThreshold { get; init => field = Math.Clamp(value, 0.01f, 20); } = 1;

    /// <summary>Looks as it should from near.</summary>
    public bool IsActive => Object.Active == (VisibilityMode == Mode.ShowWhenZoomed);

    public void Activate() => Object.Active = VisibilityMode == Mode.ShowWhenZoomed;

    public void Deactivate() => Object.Active = VisibilityMode != Mode.ShowWhenZoomed;
}
