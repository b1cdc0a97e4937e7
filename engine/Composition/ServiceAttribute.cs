namespace Engine;

/// <summary>
/// A service that the container puts into this field, before it calls the object's Inject methods:
/// <c>[Service] readonly Blocks blocks = null!;</c>. For components and other objects that a container did not make.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ServiceAttribute : Attribute
{
    /// <summary>Where nothing is bound the field stays null.</summary>
    public bool IsOptional { get; init; }
}
