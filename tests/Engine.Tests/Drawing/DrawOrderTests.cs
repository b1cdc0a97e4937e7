/*
 * Checks the order in which DrawOrder lists visuals. Drawn puts the given objects into a fresh
 * host, runs a frame and joins the names of the listed items, from the first drawn, which lies at
 * the back, to the last. Each expected string is thus the order from back to front, and a name
 * that is missing was not drawn.
 */
namespace Engine.Tests;

public class DrawOrderTests
{
    [Fact]
    public void Layer_then_order_then_depth_then_the_tree_decide()
    {
        // Each rule beats the next: the layer wins although its order is 0, and the order wins
        // although "near" is closer. A larger z is drawn first. The last two share a depth, so
        // their place in the tree decides.
        Assert.Equal("far near tree order layer", Drawn(
            new("layer") { Components = [new Shape { Layer = new(1) }] },
            new("order") { Components = [new Shape { Order = 1 }] },
            new("near") { Position = new(0, 0, -1), Components = [new Shape()] },
            new("far") { Position = new(9, 0, 3), Components = [new Shape()] },
            new("tree") { Position = new(0, 0, -1), Components = [new Shape()] }));
    }

    [Fact]
    public void A_group_is_sorted_as_one_thing()
    {
        // The group takes its place between 0 and 2 with its own order 1. The 9 of "top" counts
        // only inside it; otherwise "top" would be drawn over "front".
        Assert.Equal("back inner top front", Drawn(
            new("front") { Components = [new Shape { Order = 2 }] },
            new("group")
            {
                Components = [new SortGroup { Order = 1 }],
                Children = [new("top") { Components = [new Shape { Order = 9 }] }, new("inner") { Components = [new Shape()] }],
            },
            new("back") { Components = [new Shape()] }));
    }

    [Fact]
    public void A_canvas_without_a_camera_lies_over_all_and_one_with_a_camera_has_its_place_in_the_depth()
    {
        var camera = new Camera();
        // The eye is at z -10, so the slot at distance 10 lies behind the tile at distance 9.
        // Order 1 lifts the popup over both, and the canvas without a camera comes last.
        Assert.Equal("slot tile popup screen", Drawn(
            new("eye") { Position = new(0, 0, -10), Components = [camera] },
            new("over") { Components = [new Canvas()], Children = [new("screen") { Components = [new Shape()] }] },
            new("tile") { Position = new(0, 0, -1), Components = [new Shape()] },
            new("popups") { Components = [new Canvas { Camera = camera, Order = 1 }], Children = [new("popup") { Components = [new Shape()] }] },
            new("slots") { Components = [new Canvas { Camera = camera, Distance = 10 }], Children = [new("slot") { Components = [new Shape()] }] }));
    }

    [Fact]
    public void A_canvas_in_a_screen_may_be_sorted_among_the_screens()
    {
        // The 999 of "inside" counts only within "home": it puts it after "first", but not over
        // the popup. Overriding canvases are compared with the screens instead, so 201 comes just
        // after the popup's 200, and layer 1 beats both.
        Assert.Equal("first inside second before raised", Drawn(
            new SceneObject("stack")
            {
                Components = [new Canvas()],
                Children =
                [
                    new("home")
                    {
                        Components = [new Canvas { Order = 100 }],
                        Children =
                        [
                            new("raised") { Components = [new Canvas { OverridesSorting = true, Layer = new(1), Order = 1 }, new Shape()] },
                            new("before") { Components = [new Canvas { OverridesSorting = true, Order = 201 }, new Shape()] },
                            new("inside") { Components = [new Canvas { Order = 999 }, new Shape()] },
                            new("first") { Components = [new Shape()] },
                        ],
                    },
                    new("popup") { Components = [new Canvas { Order = 200 }], Children = [new("second") { Components = [new Shape()] }] },
                ],
            }));
    }

    [Fact]
    public void Cameras_have_an_order_and_may_show_some_layers_only_and_what_is_off_is_not_drawn()
    {
        // The second camera has order 0 and so comes first, showing layer 3, which "inherits" gets
        // from its group. "other" is in a layer that neither camera shows, and "off" is disabled.
        Assert.Equal("inherits later", Drawn(
            new("eyes") { Components = [new Camera { Order = 1, Only = [new(2)] }, new Camera { Only = [new(3)] }] },
            new("later") { Components = [new Shape { Layer = new(2) }] },
            new("other") { Components = [new Shape()] },
            new("off") { Components = [new Shape { Layer = new(3), Enabled = false }] },
            new("group") { Components = [new SortGroup { Layer = new(3) }], Children = [new("inherits") { Components = [new Shape()] }] }));
    }

    /// <summary>Draws what the objects are seen as, with a camera of its own when they bring none.</summary>
    static string Drawn(params SceneObject[] objects)
    {
        using var host = new TestHost();
        host.Frame(0);
        var root = host.App.Scenes.Lasting.Root;
        // A further camera beside those of a test would add a view and list names again.
        if (!objects.SelectMany(o => o.Below<Camera>()).Any()) root.Add(new SceneObject { Components = [new Camera()] });
        foreach (var o in objects) root.Add(o);
        host.Frame(0.01);
        return string.Join(' ', new DrawOrder(host.App.Scenes).Find().SelectMany(view => view.Items).Select(item => item.Component.Object.Name));
    }

    sealed class Shape : Visual
    {
        /// <summary>
        /// One quad is enough, as the tests read names and no pixels.
        /// </summary>
        protected internal override void Build(MeshBuilder mesh) => mesh.AddQuad(new(0, 0, 1, 1), new(0, 0, 1, 1), Color.White);
    }
}
