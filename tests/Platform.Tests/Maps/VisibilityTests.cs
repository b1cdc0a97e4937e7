/*
 * Checks that messages and the zoom switch things on and off or tint them. Add registers a thing
 * with its name as its id, so that a system built on the same bus and ids can find it when a
 * message names that id. The outcome is read from the Active flag of the objects or from the
 * colour of an image.
 */
using Engine;
using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Maps;
using Halvark.Corvel.Parlo.Maps.Cameras;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.Hideables;
using Halvark.Corvel.Parlo.Maps.Hideables.Behaviours;
using Halvark.Corvel.Parlo.Maps.Hideables.Messages;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.Lockables;
using Halvark.Corvel.Parlo.Maps.Lockables.Messages;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;
using Halvark.Corvel.Parlo.Maps.Variants;
using Halvark.Corvel.Parlo.Maps.Variants.Messages;

namespace Halvark.Tests;

/// <summary>What decides whether and how a thing is seen: variants, the zoom and locks.</summary>
public sealed class VisibilityTests : IDisposable
{
    readonly TestHost host = new();
    readonly MessageBus bus = new();
    readonly IdSystem ids = new();

    public VisibilityTests() => host.Frame(0.1);

    public void Dispose() => host.Dispose();

    [Fact]
    public void Of_each_group_the_chosen_variant_is_seen()
    {
        var (oak, pine, palm, red, blue) = (Add("oak"), Add("pine"), Add("palm"), Add("red"), Add("blue"));
        var trees = Group(oak, pine, palm);
        var roofs = Group(red, blue);
        var single = Group(oak);
        // A null group and an empty one are passed along with the trees and roofs and must do no
        // harm. The other groups start with their first variant.
        new VariantSystem(bus, ids).Initialize(new() { VariantGroupsData = [new(trees), new(null), new(roofs), new(Group())] });
        Assert.Equal("oak red", Shown());

        bus.Send(new MessagePresentVariantChoice(trees));
        bus.Send(new MessagePresentVariantChoice(single));
        Assert.Equal("oak red", Shown());
        bus.Send(new MessageSetVariant(roofs, roofs.Variants[1]!));
        // Pine is expected in place of oak as well, though the message was about the roofs; the
        // two choices presented before had not changed what is seen.
        Assert.Equal("pine blue", Shown());
        // This new variant names none of the trees, so all three are hidden.
        bus.Send(new MessageSetVariant(trees, new()));
        Assert.Equal("blue", Shown());

        string Shown() => string.Join(' ', new[] { oak, pine, palm, red, blue }.Where(thing => thing.Object.Active).Select(thing => thing.Object.Name));
    }

    [Fact]
    public void Things_are_seen_only_from_near_or_only_from_afar()
    {
        var camera = new GridCamera();
        _ = new SceneObject("Camera") { Components = [new Camera(), camera] };
        var system = new HideableSystem(bus, ids, camera);
        var roof = Add("roof", new Hideable { ZoomThreshold = 1.5f });
        var chairs = Add("chairs", new Hideable { VisibilityMode = Hideable.Mode.ShowWhenZoomed });
        var layer = new MapLayer();
        // Takes both things in as children, as the hideable system is given this layer and not the
        // ones that Add made for the ids.
        _ = new SceneObject("Layer") { Components = [layer], Children = [roof.Object, chairs.Object] };
        system.AddLayer(layer);
        camera.Initialize(new());
        var usual = camera.Camera.Size;
        Assert.Equal((true, false), (roof.Object.Active, chairs.Object.Active));

        Zoom(3);
        Assert.Equal((false, true), (roof.Object.Active, chairs.Object.Active));

        var id = chairs.Object.Get<Identifiable>()!.Id!;
        bus.Send(new MessageToggleHideables(id, Enabled: false, Refresh: true));
        // The roof's threshold is 1.5 and at exactly that zoom it is still seen. The chairs stay
        // seen even at zoom 1, as their Hideable is disabled.
        Zoom(1.5f);
        Assert.Equal((true, true), (roof.Object.Active, chairs.Object.Active));
        Zoom(1);
        Assert.True(chairs.Object.Active);
        bus.Send(new MessageToggleHideables(id, Enabled: true, Refresh: true));
        // The chairs are enabled already, so this one must not be logged again.
        bus.Send(new MessageToggleHideables(id, Enabled: true, Refresh: true));
        Assert.False(chairs.Object.Active);
        Assert.Single(host.Log, line => line.Text == "[Parlo] Enabled hideables with ID 'chairs'");

        void Zoom(float value)
        {
            // Zoom is the usual size divided by the present one, so zoom 3 means a view of a third
            // of the usual size.
            camera.Camera.Size = usual / value;
            camera.Tick();
        }
    }

    [Fact]
    public void A_locked_thing_is_dark_with_all_that_belongs_to_it()
    {
        var picture = new Image();
        var sprite = MapThings.Place(new MapObjectSprite { SpriteRenderer = picture }, 0, 0, 0, new Tintable());
        var id = new Id("house");
        // The id and the Lockable are on the house, the image on the sprite below it, so the
        // image's colour shows that the tint is passed down.
        var house = MapThings.Group([new Identifiable { Id = id }, new Lockable(), new Tintable()], sprite);
        ids.RegisterLayer(MapThings.Layer(0, 0, 0, 1, 1, house));
        _ = new LockablesSystem(bus, ids);

        bus.Send(new MessageLockable(id, SetLocked: true));
        // The colour is expected after a tick of the house, and a single one of 0.1 must reach it
        // in full.
        house.Tick(0.1f);
        Assert.Equal(new LockData().LockedColor, picture.Color);
        bus.Send(new MessageLockable(id, SetLocked: false));
        house.Tick(0.1f);
        Assert.Equal(Color.White, picture.Color);
    }

    MapObject Add(string name, params MapObjectBehaviour[] behaviours)
    {
        var thing = MapThings.Thing(0, 0, 0, [new Identifiable { Id = new(name) }, .. behaviours]);
        thing.Object.Name = name;
        ids.RegisterLayer(MapThings.Layer(0, 0, 0, 1, 1, thing));
        return thing;
    }

    /// <summary>
    /// Each thing must carry an Identifiable, or this throws. Without things the group is empty.
    /// </summary>
    static VariantGroup Group(params MapObject[] things) =>
        new() { Variants = [.. things.Select(thing => new Variant { MapObjectId = thing.Object.Get<Identifiable>()!.Id })] };
}
