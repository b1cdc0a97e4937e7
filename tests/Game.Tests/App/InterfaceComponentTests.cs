/*
 * Checks interface components by what they do to margins, boxes and touches. The tests put scene
 * objects on a canvas in the lasting scene of a test host, run short frames where layout or input
 * has to catch up, and then compare the results. Sizes are in canvas units but touches are in
 * pixels of the view, with two units to a pixel.
 */
using System.Numerics;
using Engine;

namespace Tiles.Tests;

public sealed class InterfaceComponentTests : IDisposable
{
    readonly TestHost host = new();
    readonly SceneObject canvas = new("Canvas") { Components = [new Canvas()] };

    public InterfaceComponentTests()
    {
        host.Frame(0);
        host.App.Scenes.Lasting.Root.Add(canvas);
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// A setting holds from its own length up to the next one: 15 letters lie between 10 and 20 and
    /// get margin 2, while 20 already gets 3. Once the changer is disabled, a new text leaves the
    /// margins as they were.
    /// </summary>
    [Theory]
    [InlineData(3, 1)]
    [InlineData(15, 2)]
    [InlineData(20, 3)]
    public void The_length_of_a_text_decides_its_margins(int length, int margin)
    {
        var label = new Label();
        var changer = new LabelSettingsChanger { Settings = [new(0, new(1)), new(10, new(2)), new(20, new(3))] };
        canvas.Add(new("Text") { Box = { Size = new(400, 100) }, Components = [label, changer] });
        label.Text = new('x', length);
        Assert.Equal(new Edges(margin), label.Margins);

        changer.Enabled = false;
        label.Text = "";
        Assert.Equal(new Edges(margin), label.Margins);
    }

    /// <summary>
    /// The member gives up its own 10 by 10 for the child's width and the child's height plus 40:
    /// 100 becomes 140, and 300 becomes 340 a frame later.
    /// </summary>
    [Fact]
    public void A_row_makes_room_for_the_child_of_its_member()
    {
        var child = new SceneObject("Child") { Box = { Size = new(200, 100) } };
        var member = new SceneObject("Member") { Box = { Size = new(10, 10) }, Components = [new ResizeForChild()], Children = [child] };
        canvas.Add(new("Column") { Box = { Size = new(500, 500) }, Components = [new Column { SizesChildren = true }], Children = [member] });
        host.Frame(0.01);
        Assert.Equal(new(200, 140), member.Box.Rect.Size);

        child.Box.Size = new(200, 300);
        host.Frame(0.01);
        Assert.Equal(340, member.Box.Rect.Height);
    }

    [Fact]
    public void Edges_move_inwards_alone()
    {
        var box = new SceneObject { Box = { Anchors = Anchors.Fill } }.Box;
        // Right and Top take distances inwards, which OffsetMax holds as negative numbers.
        Assert.Same(box, box.Left(1).Bottom(2).Right(10).Top(20));
        Assert.Equal((new(1, 2), new(-10, -20)), (box.OffsetMin, box.OffsetMax));
    }

    [Fact]
    public void A_drag_on_a_button_moves_the_list_and_presses_nothing()
    {
        var area = new HitArea();
        var content = new SceneObject("Content")
        {
            Box = { Anchors = Anchors.Top, Size = new(400, 2000) },
            Children = [new("Button") { Box = { Anchors = Anchors.Top, Size = new(400, 400) }, Components = [area, new EnableScrollRectOnButtons { RaycastArea = area }] }],
        };
        canvas.Add(new("List") { Box = { Size = new(400, 400) }, Components = [new ScrollArea { Content = content }], Children = [content] });
        host.Frame(0.01);
        Assert.True(InputUtils.IsUiPosition(new(270, 480)));

        // Moving by 50 pixels shifts the content by 100 units. The hit area is off while the drag
        // lasts, so that letting go cannot press the button, and comes back after the release.
        host.Press(new Vector2(270, 450));
        host.Frame(0.01);
        host.Move(new Vector2(270, 500));
        host.Frame(0.01);
        Assert.False(area.Enabled);
        Assert.Equal(100, content.Box.Position.Y, 1);
        host.Release();
        host.Frame(0.01);
        Assert.True(area.Enabled);
        Assert.False(InputUtils.IsUiPosition(new(20, 20)));
    }
}
