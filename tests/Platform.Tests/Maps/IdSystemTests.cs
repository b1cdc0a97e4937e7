/*
 * Checks how an IdSystem finds map objects by the Id they carry, and what it writes to the log
 * when it finds none. Each test registers layers built with MapThings and then queries them; the
 * host is there to collect the log. An Id counts by instance and not by its text, which is why two
 * ids named "Tree" are kept side by side.
 */
using Engine;
using Halvark.Corvel.Parlo.Maps;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Tests;

public sealed class IdSystemTests : IDisposable
{
    readonly TestHost host = new();
    readonly IdSystem ids = new();
    readonly Id tree = new("Tree");
    readonly Id otherTree = new("Tree");

    public void Dispose() => host.Dispose();

    [Fact]
    public void One_id_names_all_that_carry_it_but_not_what_is_inside_of_a_group()
    {
        var (first, second, third) = (Tree(tree), Tree(tree), Tree(tree));
        ids.RegisterLayer(MapThings.Layer(0, 0, 0, 9, 9, first, Tree(otherTree), second));
        // The tree inside the group carries the same id but must be missing from the result; the
        // others come in the order of registration.
        ids.RegisterLayer(MapThings.Layer(0, 0, 1, 9, 9, MapThings.Group([], Tree(tree)), third));

        Assert.True(ids.TryGetMapObjects(tree, out var found));
        Assert.Equal([first, second, third], found);
        Assert.False(ids.TryGetMapObjects(new Id("Tree"), out _));
        Assert.False(ids.TryGetMapObjects(null, out _));
        Assert.Empty(host.Log);
    }

    [Fact]
    public void What_cannot_be_found_is_logged_unless_the_list_held_something_before()
    {
        ids.RegisterLayer(MapThings.Layer(0, 0, 0, 9, 9, Tree(tree), Tree(null)));
        // The entry only makes the list non-empty, which keeps the failing TryAdd call silent. The
        // four expected lines thus come from the empty id and the three failed TryGet calls.
        List<Marked> marked = [new()];

        Assert.False(ids.TryAddMapObjectsWithBehaviour(tree, marked));
        Assert.False(ids.TryGetMapObjectsWithBehaviour(tree, out marked));
        Assert.False(ids.TryGetMapObjectsWithBehaviour(otherTree, out marked));
        Assert.False(ids.TryGetMapObjectsOfType<MapObjectBlank>(otherTree, out _));
        Assert.True(ids.TryGetMapObjectsWithBehaviour<Identifiable>(tree, out _));
        Assert.Equal(
        [
            "[Parlo] Failed to register 'MapObjectBlank' as its id is empty.",
            "[Parlo] [Id System] No map object with id 'Tree' has a behaviour of type Marked",
            "[Parlo] [Id System] No map object exists with id 'Tree'",
            "[Parlo] [Id System] No map objects exist with id 'Tree'",
        ], host.Log.Select(line => line.Text));
    }

    static MapObjectBlank Tree(Id? id) => MapThings.Thing(0, 0, 0, new Identifiable { Id = id });

    sealed class Marked : MapObjectBehaviour;
}
