namespace Tiles;

/// <summary>Marks a further check of a <see cref="ValidatableConfig"/>, run after those of its members. It takes the
/// action that reports a message, and repairs what it reports.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ValidationMethodAttribute : Attribute;
