/*
 * Holds a float within inclusive bounds, which span all finite numbers unless set. Null and values
 * of another type are rejected as well.
 */
using System.Globalization;
using System.Reflection;

namespace Tiles;

public sealed class ValidatableFloatAttribute(float defaultValue) : MemberRuleAttribute
{
    public float MinValue { get; init; } = float.MinValue;

    public float MaxValue { get; init; } = float.MaxValue;

    internal override int Rank => 2;

    // Written so that "not a number" fails.
    internal override bool Accepts(object? value) => value is float number && number >= MinValue && number <= MaxValue;

    internal override string Message(string member) =>
        $"'{member}' does not belong to [{Text(MinValue)} - {Text(MaxValue)}] range.";

    internal override object Replacement(PropertyInfo member) => defaultValue;

    /// <summary>
    /// The invariant culture keeps the message alike on every machine: 0.5 is not written as 0,5.
    /// </summary>
    static string Text(float bound) => bound.ToString("G7", CultureInfo.InvariantCulture);
}
