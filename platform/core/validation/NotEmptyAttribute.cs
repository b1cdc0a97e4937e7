/*
 * Faults null and values that cannot be enumerated, besides those without elements.
 */
using System.Collections;

namespace Halvark;

/// <summary>For texts and lists.</summary>
public sealed class NotEmptyAttribute : MemberCheckAttribute
{
    internal override string? Fault(object? value) => value is IEnumerable items && items.GetEnumerator().MoveNext() ? null : "is empty";
}
