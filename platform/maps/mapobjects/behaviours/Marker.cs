namespace Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;

/// <summary>Marks its map object, and nothing else.</summary>
public sealed class Marker : MapObjectBehaviour;
