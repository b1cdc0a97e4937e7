/*
 * Shows a Label model's formatted text and copies the bare text when the button is clicked.
 */
using System.Globalization;
using Engine;

namespace Halvark.UI.DebugElements;

public sealed class LabelElementView : BaseElementView<Label>
{
    /// <summary>Covers the label.</summary>
    public Engine.Button Button { get; set; } = null!;

    public Engine.Label Label { get; set; } = null!;

    protected override void OnCreated() => Button.Clicked += Copy;

    /// <summary>
    /// With "Id: {0}" and "42" the label reads "Id: 42", while Copy takes just "42".
    /// </summary>
    protected override void Init(Label model) => Label.Text = string.Format(CultureInfo.InvariantCulture, model.LabelTextFormat, model.TextToCopy);

    void Copy()
    {
        if (Model is not { TextToCopy.Length: > 0 } model) return;
        App.Current.Clipboard = model.TextToCopy;
        model.OnCopied?.Invoke();
    }
}
