/*
 * Ties an InputField model to a TextField: Init shows the text and follows its changes until
 * Leave, and OnEnded brings the player's text back.
 */
using Engine;

namespace Halvark.UI.DebugElements;

public sealed class InputFieldElementView : BaseElementViewWithLabelText<InputField>
{
    public TextField InputField { get; set; } = null!;

    protected override void OnCreated() => InputField.Ended += OnEnded;

    protected override void Init(InputField model)
    {
        base.Init(model);
        InputField.Kind = model.ContentType;
        ShowText(model.Text);
        model.OnValueChanged += ShowText;
    }

    protected override void Leave(InputField model)
    {
        base.Leave(model);
        model.OnValueChanged -= ShowText;
    }

    void ShowText(string text) => InputField.Text = text;

    void OnEnded(string text)
    {
        if (Model is not { } model) return;
        // Stored before the handler runs, so that the handler finds the new text in the model.
        model.Text = text;
        model.OnEndEditHandler?.Invoke(text);
    }
}
