/*
 * Defines the templates for scattered things and builds landmarks, all through Build, which sets
 * the radius and hangs the picture above the ground point. Thing, Group and Mark wrap Build in a
 * template that makes copies on demand, while Landmark builds its element at once. Find gives out
 * the templates by name, except Tuft and Ripple, which MapScenery picks itself.
 */
using Engine;

namespace Tiles;

/// <summary>All that can stand on the map. They touch the ground a little above the lower edge of their pictures.</summary>
static class MapThings
{
    /// <summary>
    /// Taken off half the picture's height to place its middle: a tree 190 high has it at 95 - 14 =
    /// 81, which MapLayer reads as MiddleHeight. For grass 26 high it comes to -1, just below the
    /// ground point.
    /// </summary>
    const float GroundHeight = 14;

    public static readonly Template<MapSegmentElement> Tuft = Mark(Sprite.Svg("art/scenery/grass", 48, 26));
    public static readonly Template<MapSegmentElement> Ripple = Mark(Sprite.Svg("art/scenery/ripple", 84, 20));
    public static readonly Template<MapSegmentElement> Tree = Thing("tree", 62);
    public static readonly Template<MapSegmentElement> Cypress = Thing("cypress", 62);
    public static readonly Template<MapSegmentElement> Pine = Thing("pine", 62);
    public static readonly Template<MapSegmentElement> Bush = Thing("bush", 48);
    public static readonly Template<MapSegmentElement> Boat = Thing("boat", 70);
    public static readonly Template<MapSegmentElement> Cottage = Group("cottage");
    public static readonly Template<MapSegmentElement> Market = Group("market");
    public static readonly Template<MapSegmentElement> Chalet = Group("chalet");
    public static readonly Template<MapSegmentElement> Cows = Group("cows");
    public static readonly Template<MapSegmentElement> Rocks = Group("rocks");
    public static readonly Template<MapSegmentElement> Hay = Group("hay");
    public static readonly Template<MapSegmentElement> Sheep = Group("sheep");
    public static readonly Template<MapSegmentElement> Isle = Group("isle");
    public static readonly Template<MapSegmentElement> Canoe = Group("canoe");
    public static readonly Template<MapSegmentElement> Swans = Group("swans");

    /// <summary>By the names that downloaded places use.</summary>
    public static Template<MapSegmentElement>? Find(string name) => name switch
    {
        "tree" => Tree,
        "cypress" => Cypress,
        "pine" => Pine,
        "bush" => Bush,
        "boat" => Boat,
        "cottage" => Cottage,
        "market" => Market,
        "chalet" => Chalet,
        "cows" => Cows,
        "rocks" => Rocks,
        "hay" => Hay,
        "sheep" => Sheep,
        "isle" => Isle,
        "canoe" => Canoe,
        "swans" => Swans,
        _ => null,
    };

    /// <summary>A group of houses, of trees or the like.</summary>
    public static MapSegmentElement Landmark(Sprite picture)
    {
        // The scene object that Build returns is not kept, as callers reach it through
        // element.Object.
        var element = new MapSegmentElement();
        Build(element, picture, radius: 190);
        // Set here because landmarks do not pass through MapLayer.ShowMapElements, which sets the
        // layer of scattered things.
        element.SetSpriteLayer(MapLayers.Scenery);
        return element;
    }

    static Template<MapSegmentElement> Thing(string name, float radius) => Thing(Sprite.Svg($"art/landmarks/{name}", 200, 190), radius);

    /// <summary>Smaller than a landmark, for the room between them.</summary>
    static Template<MapSegmentElement> Group(string name) => Thing(Sprite.Svg($"art/landmarks/{name}", 300, 200), radius: 120);

    /// <summary>
    /// The function runs for each element made from the template, so copies share the sprite but
    /// have their own Image.
    /// </summary>
    static Template<MapSegmentElement> Thing(Sprite picture, float radius) => new(element => Build(element, picture, radius));

    static Template<MapSegmentElement> Mark(Sprite sprite) => new(element =>
    {
        var mark = Build(element, sprite, radius: 34);
        // Has to follow Build, which creates the picture; before that it is null.
        element.Picture!.Color = Color.White.WithAlpha(0.4f);
        return mark;
    });

    /// <summary>
    /// The element sits on the root and the picture on a child, so moving the root places the
    /// ground point and the picture keeps its height above it. The radius is the one at scale 1;
    /// MapLayer multiplies it by the scale it draws.
    /// </summary>
    static SceneObject Build(MapSegmentElement element, Sprite sprite, float radius)
    {
        element.Radius = radius;
        element.Picture = new() { Sprite = sprite, Material = MapMaterials.Things };
        return new(sprite.Name)
        {
            Components = [element],
            Children = [new("Picture") { Position = new(0, sprite.Size.Y / 2 - GroundHeight, 0), Scale = new(100), Components = [element.Picture] }],
        };
    }
}
