/*
 * Holds an int between a lower bound, which can be made exclusive, and an inclusive upper one.
 */
using System.Reflection;

namespace Tiles;

/// <summary>An optional number that is absent is accepted.</summary>
public sealed class ValidatableIntAttribute(int defaultValue) : MemberRuleAttribute
{
    public int MinValue { get; init; } = int.MinValue;

    public bool IsMinInclusive { get; init; } = true;

    public int MaxValue { get; init; } = int.MaxValue;

    internal override int Rank => 1;

    /// <summary>
    /// With MinValue 0 and IsMinInclusive false, 0 is rejected and 1 passes. A value that is no int
    /// passes, which is how null gets through.
    /// </summary>
    internal override bool Accepts(object? value) =>
        value is not int number || ((IsMinInclusive ? number >= MinValue : number > MinValue) && number <= MaxValue);

    internal override string Message(string member) => $"'{member}' does not belong to [{MinValue} - {MaxValue}] range.";

    internal override object Replacement(PropertyInfo member) => defaultValue;
}
