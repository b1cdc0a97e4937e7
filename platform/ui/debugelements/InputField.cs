/*
 * Holds the text of an input line and tells listeners when it becomes a different one.
 */
using Engine;

namespace Halvark.UI.DebugElements;

public sealed class InputField : BaseElementModelWithLabelText
{
    public event Action<string>? OnValueChanged;

    public string Text
    {
        get;
        set
        {
            // Stops a loop when a listener writes the same text back.
            if (field == value) return;
            field = value;
            OnValueChanged?.Invoke(value);
        }
    } = "";

    public TextKind ContentType { get; init; }

    public Action<string>? OnEndEditHandler { get; set; }
}
