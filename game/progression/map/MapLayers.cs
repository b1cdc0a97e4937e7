namespace Tiles;

/// <summary>What lies over what on the map.</summary>
static class MapLayers
{
    public static readonly Engine.Layer Land = new(0);
    public static readonly Engine.Layer Tufts = new(1);
    public static readonly Engine.Layer Route = new(2);
    public static readonly Engine.Layer Scenery = new(3);
    public static readonly Engine.Layer Levels = new(4);
    public static readonly Engine.Layer Closing = new(5);

    /// <summary>The balloon floats over everything.</summary>
    public static readonly Engine.Layer Balloon = new(6);
}
