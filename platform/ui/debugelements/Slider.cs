/*
 * Holds the range and value of a slider, and calls the handler when the value really moves.
 */
using Engine;

namespace Halvark.UI.DebugElements;

public sealed class Slider : BaseElementModelWithLabelText
{
    public float Min { get; init; }

    public float Max { get; init; } = 1;

    public bool WholeNumbers { get; init; }

    /// <summary>With {0} for the value; empty: the number alone.</summary>
    public string Format { get; init; } = "";

    public Action<float>? OnValueChangedHandler { get; set; }

    public float Value
    {
        get;
        set
        {
            // A value that counts as near isn't stored either, so the field keeps the older
            // number.
            if (Numbers.Near(field, value)) return;
            field = value;
            OnValueChangedHandler?.Invoke(value);
        }
    }
}
