namespace Tiles;

/// <summary>What a validation found. <see cref="Messages"/> is null when there was nothing to report.</summary>
public sealed record ValidationResult(ResultType Type, IReadOnlyList<string>? Messages)
{
    public static ValidationResult Success { get; } = new(ResultType.Success, null);
}
