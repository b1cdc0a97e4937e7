using System.Reflection;

namespace Tiles;

/// <summary>A rule for the value of one member of a <see cref="ValidatableConfig"/>.</summary>
[AttributeUsage(AttributeTargets.Property, AllowMultiple = true)]
public abstract class MemberRuleAttribute : Attribute
{
    /// <summary>Rules of lower rank run first, whatever the order of the members.</summary>
    internal abstract int Rank { get; }

    internal abstract bool Accepts(object? value);

    internal abstract string Message(string member);

    internal abstract object? Replacement(PropertyInfo member);
}
