namespace Halvark.UI.DebugElements;

/// <summary>A text that is copied when it is pressed.</summary>
public sealed class Label : IElementModel
{
    /// <summary>With {0} for the text to copy.</summary>
    public string LabelTextFormat { get; init; } = "{0}";

    public string TextToCopy { get; set; } = "";

    public Action? OnCopied { get; set; }
}
