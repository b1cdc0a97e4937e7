/*
 * Checks the loaders that fetch a map object's picture or mesh when the object becomes active and
 * let go of it when it is hidden. Each test builds an object from components, registers what "oak"
 * loads, adds the object to the lasting scene and then switches Active. The results are checked
 * without a frame in between, so loading has to finish within the switch itself.
 */
using Engine;
using Halvark.Corvel.Parlo.Maps;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;

namespace Halvark.Tests;

public sealed class AssetLoaderTests : IDisposable
{
    static readonly Sprite Picture = Sprite.From(new Texture(2, 2), new(0.5f));
    static readonly Template<Image> Tree = new(image => new("Tree") { Components = [image] });

    readonly TestHost host = new();

    public AssetLoaderTests() => host.Frame(0.1);

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_picture_is_held_only_while_its_object_is_shown()
    {
        var image = new Image();
        var sprite = new MapObjectSprite { SpriteRenderer = image };
        var o = new SceneObject { Components = [sprite, image, new AddressableSpriteLoader { MapSprite = sprite, SpriteReference = "oak" }] };
        host.App.Assets.Register("oak", () => Picture);
        host.App.Scenes.Lasting.Root.Add(o);
        Assert.Equal((Picture, true), (image.Sprite, image.Enabled));
        o.Active = false;
        Assert.Null(image.Sprite);

        // Hidden again while it loads.
        host.App.Assets.Register("oak", () =>
        {
            // Runs while Active is being set to true below, so the picture arrives for an object
            // that is hidden again and must not be kept.
            o.Active = false;
            return Picture;
        });
        o.Active = true;
        Assert.Null(image.Sprite);

        // An asset of the wrong type counts as a failed load: the image is switched off and the
        // key is logged.
        host.App.Assets.Register("oak", () => "no picture");
        o.Active = true;
        Assert.Equal((null, false), (image.Sprite, image.Enabled));
        Assert.Equal("[Parlo] Failed to load oak", host.Log[^1].Text);
    }

    [Fact]
    public void A_tree_that_is_loaded_anew_keeps_the_colour_of_its_object()
    {
        var mesh = new MapObjectMesh { Anchor = new("Anchor") };
        var loader = new AddressableMeshLoader
        {
            MapObjectMesh = mesh,
            MeshReference = "oak",
            MeshAssetLocalTransform = new(new(1, 2, 3), new(0, 90, 0), new(2)),
        };
        var tint = new Tintable { Color = new(1, 0, 0) };
        var o = new SceneObject { Components = [mesh, tint, loader], Children = [mesh.Anchor] };
        host.App.Assets.Register("oak", () => Tree);
        host.App.Scenes.Lasting.Root.Add(o);
        // Ticked by hand, since no frame is run here, before the mesh is looked at.
        mesh.Tick(0.1f);
        var first = mesh.MeshAsset!;
        Assert.Equal(new(1, 2, 3), first.Position);

        o.Active = false;
        // Hiding takes the tree off the anchor, and showing the object again builds another one,
        // hence NotSame below.
        Assert.Empty(mesh.Anchor.Children);
        o.Active = true;
        mesh.Tick(0.1f);
        Assert.NotSame(first, mesh.MeshAsset);
        // The first tree's renderers are gone with it, so the colour must have been applied anew
        // to the second.
        Assert.Equal(tint.Color, mesh.MeshRenderers.Single().Values!.Color("_Color"));
    }
}
