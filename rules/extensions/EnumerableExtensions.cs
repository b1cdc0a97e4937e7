using Engine;

namespace Tiles;

public static class EnumerableExtensions
{
    /// <summary>Different elements in random order. Without a provider the application's own random numbers are used.</summary>
    public static IEnumerable<T> GetDistinctRandomElements<T>(
        this IEnumerable<T> source, int count, IRandomNumberProvider? randomNumberProvider = null)
    {
        if (count < 1) throw new ArgumentException("Count must be greater than 0.", nameof(count));
        var elements = source.ToList();
        if (elements.Count < count) throw new ArgumentException("Count should not be greater than the total number of elements.", nameof(count));

        return elements.OrderBy(_ => randomNumberProvider?.Next(0, int.MaxValue) ?? App.Current.Random.Next()).Distinct().Take(count);
    }
}
