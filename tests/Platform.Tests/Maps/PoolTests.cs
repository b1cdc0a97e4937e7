/*
 * Checks which free object a pool hands out again and how it counts its objects, with a small
 * class and one derived from it.
 */
using Halvark.Corvel.Parlo.Core.Pooling;

namespace Halvark.Tests;

public class PoolTests
{
    [Fact]
    public void The_oldest_free_object_of_the_very_type_is_reused()
    {
        var pool = new Things();
        pool.SetCapacity<Special>(8);
        var (first, second, special) = (pool.CheckOut(), pool.CheckOut(), pool.CheckOut<Special>());
        pool.CheckIn(special);
        // Returned in reverse, so that the oldest object is not also the one returned first.
        pool.CheckIn(second);
        pool.CheckIn(first);

        Assert.Same(first, pool.CheckOut());
        Assert.Same(second, pool.CheckOut());
        Assert.Same(special, pool.CheckOut<Special>());
        // Sizes go by exact type: the Special is not counted among the Things.
        Assert.Equal((2, 1), (pool.GetSize<Thing>(), pool.GetSize<Special>()));
    }

    sealed class Things : Pool<Thing>;

    class Thing : IPoolable
    {
        public bool IsRemovedFromPool { get; set; }
    }

    sealed class Special : Thing;
}
