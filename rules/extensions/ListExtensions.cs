using Engine;

namespace Tiles;

public static class ListExtensions
{
    /// <summary>Swaps each entry with a random one of the whole list.</summary>
    public static void Shuffle<T>(this IList<T> list, Random? random = null)
    {
        random ??= App.Current.Random;
        for (var i = 0; i < list.Count; i++)
        {
            var other = random.Next(list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
