using Halvark.Corvel.Parlo.Maps.Data;

namespace Halvark.Corvel.Parlo.Maps.Core;

/// <summary>The two strips of cells that a ramp joins.</summary>
public readonly record struct GridConnection(GridRect Bottom, GridRect Top);
