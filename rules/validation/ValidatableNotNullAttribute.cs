using System.Reflection;

namespace Tiles;

/// <summary>A missing value becomes the named static property of the class or, without a name, a new object.</summary>
public sealed class ValidatableNotNullAttribute(string? defaultVariableName = null) : MemberRuleAttribute
{
    internal override int Rank => 0;

    internal override bool Accepts(object? value) => value != null;

    internal override string Message(string member) => $"{member} is null.";

    internal override object? Replacement(PropertyInfo member) => defaultVariableName == null
        ? Activator.CreateInstance(member.PropertyType)
        : member.DeclaringType!.GetProperty(defaultVariableName)!.GetValue(null);
}
