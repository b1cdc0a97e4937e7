using Halvark.Corvel.Parlo.Maps.Data;

namespace Halvark.Corvel.Parlo.Maps.Navigation;

/// <summary>A cell counted from the corner of its map object, on the object's floor.</summary>
public sealed record GridBlocker(GridPosition LocalGridPosition);
