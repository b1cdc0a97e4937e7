namespace Halvark;

/// <summary>Picks values by their weights; the same seed gives the same picks.</summary>
public sealed class WeightedRandom<T>(int seed)
{
    readonly Random random = new(seed);
    readonly List<(double Weight, T Value)> collection = [];

    public void AddWeightedValue(double weight, T value) => collection.Add((weight, value));

    /// <summary>The type's default when no weight is above zero.</summary>
    public T? GetRandomValue() => At(random.NextDouble());

    /// <summary>The value at a part of the whole weight, 0 to 1. A boundary belongs to the later one.</summary>
    internal T? At(double part)
    {
        var total = collection.Sum(entry => entry.Weight);
        foreach (var (weight, value) in collection)
        {
            var share = weight / total;
            if (part < share) return value;
            part -= share;
        }

        return default;
    }
}
