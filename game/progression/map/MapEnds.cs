/*
 * Builds the pictures at both ends of the map as two groups, a shore and a sky, and moves each
 * group as a whole. Build makes the tree once, with all pictures placed relative to their group.
 * Place then has to be called whenever the bounds of the map are set, since until then both groups
 * lie at the origin.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>What lies beyond the map: the sea that the journey comes from, and the sky behind the last place.</summary>
public sealed class MapEnds : Component
{
    static readonly Sprite SkyPicture = Sprite.Svg("art/backgrounds/map-end", 1080, 1500);

    SceneObject shore = null!;
    SceneObject sky = null!;

    public static MapEnds Build()
    {
        // Made before the tree, so that the initializer below can store the sky and the shore in
        // its fields while it creates them.
        var ends = new MapEnds();
        _ = new SceneObject("Ends")
        {
            Components = [ends],
            Children =
            [
                ends.sky = new("Sky") { Children = [new("Picture") { Box = { Size = SkyPicture.Size, Position = new(0, 480) }, Components = [new Image { Sprite = SkyPicture, Material = MapMaterials.Things, Layer = MapLayers.Land, Order = -1, FillsWindow = true }] }] },
                ends.shore = new("Shore")
                {
                    Children =
                    [
                        .. Enumerable.Range(-1, 3).Select(i => Picture(MapArt.Quay, new(i * 480, -36), 112)),
                        Picture(Land.Wave, new(0, -304), 594, Color.Parse("#6FD6D0")),
                        Picture(MapArt.Boat, new(-370, -130), 170),
                        Picture(Land.Wave, new(44, -410), 594, Color.Parse("#57C3CF")),
                        Picture(MapArt.Boat, new(330, -230), 210),
                        Picture(Land.Wave, new(0, -560), 594, Color.Parse("#45AFC6")),
                        Picture(Land.Wave, new(44, -680), 594, Color.Parse("#3A9DBB")),
                    ],
                },
            ],
        };
        return ends;
    }

    public void Place(Bounds map)
    {
        // The groups hang on the lowest and the highest edge. X is set to zero because the corners
        // of the bounds lie at the sides, while the pictures are laid out around the middle.
        shore.Position = map.Min with { X = 0 };
        sky.Position = map.Max with { X = 0 };
    }

    static SceneObject Picture(Sprite sprite, Vector2 position, float height, Color? color = null) => new(sprite.Name)
    {
        Box = { Size = Art.Fit(sprite, height), Position = position },
        Components = [new Image { Sprite = sprite, Color = color ?? Color.White, Layer = MapLayers.Land, Order = 1000 }],
    };
}
