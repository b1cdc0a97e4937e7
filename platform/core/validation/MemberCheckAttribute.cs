namespace Halvark;

/// <summary>A demand on one member of an <see cref="IValidatable"/>.</summary>
[AttributeUsage(AttributeTargets.Property)]
public abstract class MemberCheckAttribute : Attribute
{
    /// <summary>What is wrong with the value, or null.</summary>
    internal abstract string? Fault(object? value);
}
