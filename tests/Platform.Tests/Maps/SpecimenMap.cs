/*
 * Builds a small map scene in code, with fixed ids for the walker, the bush, the house and two
 * places. Recipe sets up a camera, a sea and two map layers, one on the ground and one on top of
 * the rock. Block, Picture and Figure each make the looks and a map object of fitting height and
 * hand both to Thing, which adds what sorting needs. Place makes a bare point with an id and
 * nothing to see. BlockVisual draws a block from the heights of its four corners.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps;
using Halvark.Corvel.Parlo.Maps.Cameras;
using Halvark.Corvel.Parlo.Maps.Core;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.Hideables.Behaviours;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.Lockables;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;
using Halvark.Corvel.Parlo.Maps.Navigation;
using Halvark.Corvel.Parlo.Maps.Pathfinding;
using Halvark.Corvel.Parlo.Maps.Sorting.Behaviours;

namespace Halvark.Tests;

/// <summary>A meadow with a terrace, joined by a ramp, and a few things on both.</summary>
static class SpecimenMap
{
    public static readonly Id Walker = new("Walker");
    public static readonly Id Bush = new("Bush");
    public static readonly Id Goal = new("Goal");
    public static readonly Id Middle = new("Middle");
    public static readonly Id House = new("House");

    public static readonly Color Grass = Color.Parse("#9CCB6B");

    static readonly GridSettings Settings = new();
    static readonly Color Stone = Color.Parse("#E6D3A8");

    public static SceneRecipe Recipe => new("Specimen map", scene =>
    {
        scene.Root.Add(new Map());
        scene.Root.Add(new SceneObject("Camera") { Components = [new Camera(), new GridCamera()] });
        // Spans -20 to 40 both ways, a little below the ground. It has no SortGroup, so its order
        // is set by hand.
        scene.Root.Add(new SceneObject("Sea")
        {
            Position = new(-20, -0.2f, -20),
            Components = [new BlockVisual(60, 60, [0, 0, 0, 0], Color.Parse("#7CCBD6")) { Order = -1 }],
        });
        // The pieces must fit together: the rock fills x and z from 3 to 7 with its top at 1, just
        // where the terrace layer lies. The ramp climbs from x 1 to x 3 and meets the rock along
        // rows 4 and 5. Moving one of them alone would part the ramp from the terrace.
        scene.Root.Add(new SceneObject("Meadow")
        {
            Components = [new MapLayer { Width = 7, Depth = 7 }],
            Children =
            [
                Block("Ground", new(0, 0, 0), 7, 7, [0, 0, 0, 0], Grass),
                Block("Rock", new(3, 0, 3), 4, 4, [1, 1, 1, 1], Stone, new Blocker { BlockedTiles = Cells(4, 4) }),
                Block("Ramp", new(1, 0, 4), 2, 2, [0, 0, 1, 1], Stone, new Blocker()),
                Picture("Tree", new(0, 0, 6), "art/landmarks/tree", new(2, 1.9f)),
                Picture("Tree", new(2, 0, 2), "art/landmarks/tree", new(2, 1.9f)),
                Picture("House", new(5, 0, 1), "art/scenery/house-coral", new(1.6f, 2.2f), new Identifiable { Id = House }, new Lockable(), new Tintable()),
                Picture("Bush", new(2, 0, 0), "art/landmarks/bush", new(1, 0.95f),
                    new Identifiable { Id = Bush }, new Hideable { VisibilityMode = Hideable.Mode.ShowWhenZoomed }),
                Figure(new(0, 0, 1)),
                Place(Middle, new(4, 0, 4)),
            ],
        });
        // Places in here count from the layer, so Goal at (2, 0, 1) is at (5, 1, 4) in the world.
        // Middle, at (4, 0, 4) in the meadow, is on the floor below, within the rock.
        scene.Root.Add(new SceneObject("Terrace")
        {
            Position = new(3, 1, 3),
            Components = [new MapLayer { Width = 4, Depth = 4 }],
            Children =
            [
                Picture("Far pine", new(3, 0, 3), "art/landmarks/pine", new(2, 1.9f)),
                Picture("Near pine", new(0, 0, 0), "art/landmarks/pine", new(2, 1.9f)),
                Place(Goal, new(2, 0, 1)),
            ],
        });
        return new NoBindings();
    });

    static SceneObject Place(Id id, Vector3 place) =>
        new($"{id}") { Position = place, Components = [new MapObjectBlank(), new Identifiable { Id = id }] };

    /// <summary>
    /// Both blocks are centred on the tile: 0.3 + 0.4 / 2 = 0.5 for the coat and 0.35 + 0.3 / 2 =
    /// 0.5 for the head. The head starts at 0.7, where the coat ends, and reaches 1, the height
    /// given to the map object.
    /// </summary>
    static SceneObject Figure(Vector3 place)
    {
        var (coat, head) = (new BlockVisual(1, 1, [1, 1, 1, 1], Color.Parse("#E8563F")), new BlockVisual(1, 1, [1, 1, 1, 1], Color.Parse("#FFD9B0")) { Order = 1 });
        return Thing(new MapObjectMesh { MeshRenderers = [coat, head], LeftBack = 1, LeftFront = 1, RightFront = 1, RightBack = 1 }, "Walker", place,
            [new("Coat") { Position = new(0.3f, 0, 0.3f), Scale = new(0.4f, 0.7f, 0.4f), Components = [coat] },
             new("Head") { Position = new(0.35f, 0.7f, 0.35f), Scale = new(0.3f), Components = [head] }],
            new Identifiable { Id = Walker }, new Pathfinder(), new Character());
    }

    /// <summary>
    /// The heights are four, in the order left back, left front, right front, right back. One array
    /// shapes both the visual and the map object, so that what is seen agrees with what the grid
    /// reckons with.
    /// </summary>
    static SceneObject Block(string name, Vector3 place, int width, int depth, float[] heights, Color color, params MapObjectBehaviour[] behaviours)
    {
        var visual = new BlockVisual(width, depth, heights, color);
        var mapObject = new MapObjectMesh
        {
            Width = width,
            Depth = depth,
            LeftBack = heights[0],
            LeftFront = heights[1],
            RightFront = heights[2],
            RightBack = heights[3],
            MeshRenderers = [visual],
        };
        return Thing(mapObject, name, place, [new("Block") { Components = [visual] }], behaviours);
    }

    /// <summary>A flat picture that faces the camera, with its foot in the middle of the tile.</summary>
    static SceneObject Picture(string name, Vector3 place, string art, Vector2 size, params MapObjectBehaviour[] behaviours)
    {
        var image = new Image { Sprite = Sprite.Svg(art, size.X * 100, size.Y * 100) };
        var turn = Numbers.Turn(Settings.CameraEulerAngles);
        var foot = new Vector3(0.5f, 0, 0.5f);
        var mapObject = new MapObjectSprite { SpriteRenderer = image, LeftBack = size.Y, LeftFront = size.Y, RightFront = size.Y, RightBack = size.Y };
        // The shift is turned with the picture: a tree 1.9 high moves 0.855 along its own leaning
        // upright, not straight up.
        return Thing(mapObject, name, place,
            [new("Picture") { Position = foot + Vector3.Transform(new(0, size.Y * 0.45f, 0), turn), Rotation = turn, Components = [image] }], behaviours);
    }

    static SceneObject Thing(MapObject mapObject, string name, Vector3 place, SceneObject[] looks, params MapObjectBehaviour[] behaviours)
    {
        var group = new SortGroup();
        return new(name) { Position = place, Components = [group, mapObject, new Sortable { SortingGroup = group }, .. behaviours], Children = looks };
    }

    /// <summary>
    /// Goes row by row on floor 0: with a width of 4, index 6 becomes (2, 1). The cells count from
    /// 0 and leave out the block's own place.
    /// </summary>
    static GridBlocker[] Cells(int width, int depth) =>
        [.. Enumerable.Range(0, width * depth).Select(i => new GridBlocker(new(i % width, i / width, 0)))];

    /// <summary>The top, tile by tile, and the two sides that the camera sees.</summary>
    sealed class BlockVisual(int width, int depth, float[] heights, Color color) : Visual
    {
        protected override void Build(MeshBuilder mesh)
        {
            for (var i = 0; i < width * depth; i++)
            {
                var (x, z) = (i % width, i / width);
                // Neighbouring tiles differ slightly in light, which makes the grid visible. The
                // corners of each face go round so that the cross product of its first two sides
                // points outward, here upward; another order would turn the face over.
                AddQuad(mesh, (x + z) % 2 == 0 ? 1 : 0.96f, Top(x, z), Top(x, z + 1), Top(x + 1, z + 1), Top(x + 1, z));
            }

            // These are the sides at x = 0 and z = 0. They reach from 0 to the edge of the top, so
            // on flat ground of height 0 they have no area.
            AddQuad(mesh, 0.85f, new(0, 0, depth), Top(0, depth), Top(0, 0), Vector3.Zero);
            AddQuad(mesh, 0.7f, Vector3.Zero, Top(0, 0), Top(width, 0), new(width, 0, 0));
        }

        /// <summary>
        /// Blends the corner heights, first along x for the back and the front edge, then along z
        /// between the two. For the ramp, with heights 0, 0, 1, 1 and a width of 2, x = 1 gives a
        /// height of 0.5 at any z. Width and depth are divisors and must not be 0.
        /// </summary>
        Vector3 Top(float x, float z)
        {
            var (right, front) = (x / width, z / depth);
            var back = heights[0] + (heights[3] - heights[0]) * right;
            var height = back + (heights[1] + (heights[2] - heights[1]) * right - back) * front;
            return new(x, height, z);
        }

        void AddQuad(MeshBuilder mesh, float light, Vector3 a, Vector3 b, Vector3 c, Vector3 d)
        {
            var shade = color * new Color(light, light, light);
            mesh.AddQuad(new(a, shade, default), new(b, shade, default), new(c, shade, default), new(d, shade, default));
        }
    }
}
