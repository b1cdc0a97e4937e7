namespace Halvark;

/// <summary>Names an <see cref="IValidator{T}"/> that checks the class after its members.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ValidatorAttribute(Type type) : Attribute
{
    public Type Type => type;
}
