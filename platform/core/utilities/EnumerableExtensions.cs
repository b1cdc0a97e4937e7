/*
 * Runs an action on each element, with or without its zero-based index, and draws elements at
 * random.
 */
using Engine;

namespace Halvark;

public static class EnumerableExtensions
{
    public static void ForEach<T>(this IEnumerable<T> sequence, Action<T> action)
    {
        foreach (var element in sequence) action(element);
    }

    public static void ForEach<T>(this IEnumerable<T> sequence, Action<T, int> action)
    {
        var index = 0;
        foreach (var element in sequence) action(element, index++);
    }

    public static T RandomElement<T>(this IEnumerable<T> sequence)
    {
        // The draw needs a count and an index, so a sequence that is no list is copied first.
        var elements = sequence as IReadOnlyList<T> ?? [.. sequence];
        if (elements.Count == 0) throw new InvalidOperationException("The sequence is empty.");
        return elements[App.Current.Random.Next(elements.Count)];
    }
}
