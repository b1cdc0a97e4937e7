/*
 * Rejects null, blank text and anything that is not a string, and puts the default in its place.
 */
using System.Reflection;

namespace Tiles;

/// <summary>A blank text becomes the default.</summary>
public sealed class IsNullOrWhiteSpaceAttribute(string defaultValue) : MemberRuleAttribute
{
    internal override int Rank => 3;

    /// <summary>
    /// The default passes even if it is blank itself, so it is not reported again.
    /// </summary>
    internal override bool Accepts(object? value) => value as string == defaultValue || !string.IsNullOrWhiteSpace(value as string);

    internal override string Message(string member) => $"{member} is null or consists only white spaces.";

    internal override object Replacement(PropertyInfo member) => defaultValue;
}
