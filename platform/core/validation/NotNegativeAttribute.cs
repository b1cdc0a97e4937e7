using System.Globalization;

namespace Halvark;

/// <summary>For numbers.</summary>
public sealed class NotNegativeAttribute : MemberCheckAttribute
{
    // Written so that "not a number" fails.
    internal override string? Fault(object? value) => Convert.ToDouble(value, CultureInfo.InvariantCulture) >= 0 ? null : "is negative";
}
