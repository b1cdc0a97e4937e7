/*
 * Faults null alone, so an empty text or list passes.
 */
namespace Halvark;

public sealed class NotNullAttribute : MemberCheckAttribute
{
    internal override string? Fault(object? value) => value == null ? "is missing" : null;
}
