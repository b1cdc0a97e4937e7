/*
 * Checks the sizes and places that rows, columns, grids and canvases give to their boxes. Boxes
 * builds a group with one Part for each LayoutSize on a new canvas, and the tests compare
 * rectangles and positions worked out by hand. Some results can be read right after the objects
 * are added; later changes need a frame or a call of Layout.Rebuild. Positions are measured from
 * the middle of the parent, with y upwards.
 */
using System.Numerics;

namespace Engine.Tests;

public class LayoutTests
{
    /// <summary>
    /// The smallest widths add up to 100 and the preferred ones to 300. A room of 200 is (200 -
    /// 100) / (300 - 100) = half of the way, so the parts get 50 and 150; a room of 500 leaves 200
    /// for the third.
    /// </summary>
    [Theory]
    [InlineData(500, 100, 200, 200)] // what is left goes to the flexible one
    [InlineData(300, 100, 200, 0)]
    [InlineData(200, 50, 150, 0)] // halfway between the smallest and the preferred sizes
    [InlineData(60, 0, 100, 0)] // never below the smallest
    public void A_row_gives_each_part_its_minimum_then_its_wish_then_a_share(float room, float first, float second, float third)
    {
        using var host = new TestHost();
        var row = Boxes(host, new Row { SizesChildren = true }, new(room, 100),
            new LayoutSize { Preferred = new(100, 50) },
            new LayoutSize { Min = new(100, 0), Preferred = new(200, 50) },
            new LayoutSize { Flexible = new(1, 1) });

        Assert.Equal([first, second, third], row.Children.Select(o => o.Box.Rect.Width));
        // Flexible in height too, the third part takes the row's full 100, while the others keep
        // the 50 they prefer.
        Assert.Equal([50, 50, 100], row.Children.Select(o => o.Box.Rect.Height));
    }

    [Fact]
    public void A_column_fits_its_content_and_follows_what_happens_to_it()
    {
        using var host = new TestHost();
        // The column does not size its children, so each keeps the 40 by 40 of its own box.
        var column = Boxes(host, new Column { Padding = new(5, 10, 5, 20), Gap = new(0, 4) }, new(200, 0),
            new LayoutSize(), new LayoutSize(), new LayoutSize());
        column.Add(new FitToContent { Height = true });
        host.Advance(0.1);
        Assert.Equal(30 + 3 * 40 + 8, column.Box.Rect.Height);
        // The first middle is 20 of upper padding and half of 40 below the top; each further one
        // is 40 + 4 lower.
        Assert.Equal([column.Box.Rect.Top - 40, column.Box.Rect.Top - 84, column.Box.Rect.Top - 128], Middles());

        // An inactive child takes neither room nor a gap, so two children with one gap are left.
        column.Children[0].Active = false;
        column.Children[1].Box.Size = new(40, 100);
        host.Advance(0.1);
        Assert.Equal(30 + 100 + 40 + 4, column.Box.Rect.Height);

        column.Children[2].Destroy();
        // Called on a child, this reaches the column above it and works at once, without a frame:
        // 30 of padding and 100 for the only active child left.
        Layout.Rebuild(column.Children[1]);
        Assert.Equal(130, column.Box.Rect.Height);

        float[] Middles() => [.. column.Children.Select(o => o.Position.Y)];
    }

    [Fact]
    public void A_part_without_a_size_keeps_no_other_from_its_place()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Frame(0);
        var row = new SceneObject
        {
            Box = { Size = new(300, 100) },
            Components = [new Row { SizesChildren = true }],
            Children = [new() { Components = [new Broken()] }],
        };
        host.App.Scenes.Lasting.Root.Add(row);
        // Adding the row with its throwing part must not break off, so the row is shown all the
        // same.
        Assert.True(row.IsShown);

        // New sizes make both rows due in the same frame, where the fault in the first must not
        // keep the second from its 200.
        var other = Boxes(host, new Row { SizesChildren = true }, new(300, 100), new LayoutSize { Flexible = new(1, 1) });
        (row.Box.Size, other.Box.Size) = (new(200, 100), new(200, 100));
        host.Frame(0.1);
        Assert.Equal(200, other.Children[0].Box.Rect.Width);
        // With nothing changed, the next frame must not try the broken row again and log another
        // fault.
        var faults = host.Log.Count;
        host.Frame(0.1);
        Assert.Equal(faults, host.Log.Count);
    }

    /// <summary>
    /// Throws as soon as a layout asks for its smallest size.
    /// </summary>
    sealed class Broken : Component, ILayoutSize
    {
        public Vector2 Min => throw new InvalidDataException("size");

        public Vector2 Preferred => default;

        public Vector2 Flexible => default;
    }

    [Fact]
    public void Groups_in_groups_take_their_size_from_within()
    {
        using var host = new TestHost();
        var column = Boxes(host, new Column { SizesChildren = true, Align = Anchors.TopLeft }, new(400, 400), new LayoutSize { Preferred = new(50, 50) });
        var row = new SceneObject
        {
            Box = { Size = default },
            Components = [new Row { SizesChildren = true, Gap = new(10, 0) }],
            Children = [Part(new LayoutSize { Preferred = new(70, 30) }), Part(new LayoutSize { Preferred = new(20, 60) })],
        };
        column.Add(row);
        Layout.Rebuild(row);

        // Width is 70 + 10 + 20 and height the larger of 30 and 60, although the row's own box was
        // given no size.
        Assert.Equal(new(100, 60), row.Box.Rect.Size);
        // The column's upper left is (-200, 200). Below the first part of 50, the row's middle is
        // at -200 + 50 across and 200 - 50 - 30 in height.
        Assert.Equal(new Vector3(-150, 120, 0), row.Position);
        // From the row's left edge at -50, 70 + 10 + half of 20 leads to 40.
        Assert.Equal(new Vector3(40, 0, 0), row.Children[1].Position);
    }

    [Fact]
    public void A_grid_fills_its_rows_from_the_upper_left()
    {
        using var host = new TestHost();
        var grid = Boxes(host, new Grid { CellSize = new(100, 50), Columns = 2, Gap = new(10, 20) }, new(210, 120),
            new LayoutSize(), new LayoutSize(), new LayoutSize());
        // Two cells and a gap fill the box exactly, 210 by 120, so the middles are 110 apart
        // across and 70 in height; the third cell starts the second row.
        Assert.Equal([new(-55, 35), new(55, 35), new(-55, -35)], grid.Children.Select(o => o.Box.Position));
    }

    [Fact]
    public void A_canvas_fills_the_view_and_keeps_its_height_in_units()
    {
        using var host = new TestHost();
        var (over, child) = (new Canvas(), new SceneObject { Box = { Anchors = Anchors.Fill } });
        host.Frame(0.1);
        host.App.Scenes.Lasting.Root.Add(new SceneObject { Components = [over], Children = [child] });
        Assert.Equal((0.5f, new Vector2(1080, 1920)), (over.Scale, child.Box.Rect.Size));

        // Twice the pixels double the scale, and the size in units stays the same.
        host.Resize(1080, 1920);
        host.Frame(0.1);
        Assert.Equal((1, new Vector2(1080, 1920)), (over.Scale, child.Box.Rect.Size));
        Assert.Equal(new(540, 960, 0), over.Object.WorldPosition);
    }

    [Fact]
    public void A_canvas_with_a_camera_follows_it_and_fills_its_picture()
    {
        using var host = new TestHost();
        host.Frame(0.1);
        var camera = new Camera { Size = 5 };
        var eye = new SceneObject { Components = [camera] };
        var canvas = new SceneObject { Components = [new Canvas { Camera = camera, Distance = 10 }] };
        host.App.Scenes.Lasting.Root.Add(eye);
        host.App.Scenes.Lasting.Root.Add(canvas);

        eye.Position = new(1, 2, -3);
        host.Frame(0.1);
        // The canvas stands 10 in front of the camera: -3 + 10 = 7.
        Assert.Equal(new(1, 2, 7), canvas.WorldPosition);
        // Height times scale is the height in the world, and a camera of Size 5 sees 5 up and 5
        // down.
        Assert.Equal(10, canvas.Box.Rect.Height * canvas.Scale.Y, 4);

        // With an angle of view the height depends on the distance: 2 * 10 * tan(45°) = 20.
        camera.FieldOfView = 90;
        host.Frame(0.1);
        Assert.Equal(20, canvas.Box.Rect.Height * canvas.Scale.Y, 4);
    }

    /// <summary>
    /// Returns the object that carries the group, not the canvas around it, so its Children are the
    /// parts in the order given.
    /// </summary>
    static SceneObject Boxes(TestHost host, LayoutGroup group, Vector2 size, params LayoutSize[] parts)
    {
        host.Frame(0.1);
        var o = new SceneObject { Box = { Size = size }, Components = [group], Children = [.. parts.Select(Part)] };
        host.App.Scenes.Lasting.Root.Add(new SceneObject { Components = [new Canvas()], Children = [o] });
        return o;
    }

    static SceneObject Part(LayoutSize size) => new() { Box = { Size = new(40) }, Components = [size] };
}
