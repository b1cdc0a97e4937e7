namespace Engine;

/// <summary>What tags say about a part of a text.</summary>
readonly record struct TextStyle
{
    public bool IsBold { get; init; }

    public Color? Color { get; init; }

    public string? Link { get; init; }

    /// <summary>The width that every character gets, in parts of the size.</summary>
    public float? FixedWidth { get; init; }
}
