using Engine;

namespace Tiles;

/// <summary>Where golden tiles fly to when they are collected.</summary>
public sealed class GoldenTileGameScreenCounterPositionProvider
{
    /// <summary>Null while no counter is shown.</summary>
    public SceneObject? CounterPosition { get; set; }
}
