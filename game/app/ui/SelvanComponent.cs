using Engine;
using Halvark.Corvel.Parlo.Core.Logging;
using Halvark.Corvel.Parlo.Maps.Variants;

namespace Tiles;

/// <summary>Tells in the log which variant of a grid map it was given.</summary>
public sealed class SelvanComponent : Component
{
    public Variant Variant { get; init; } = new();

    protected override void OnStarted() => Logger.Log($"[ParloTest] Variant mapObjectId = {Variant.MapObjectId}");
}
