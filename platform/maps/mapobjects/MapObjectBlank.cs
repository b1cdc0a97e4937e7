namespace Halvark.Corvel.Parlo.Maps.MapObjects;

/// <summary>Shows nothing by itself.</summary>
public sealed class MapObjectBlank : MapObject;
