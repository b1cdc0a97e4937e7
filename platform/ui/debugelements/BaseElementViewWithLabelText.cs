/*
 * Keeps a label equal to its model's text from Init to Leave; subclasses that override these must
 * call the base.
 */
namespace Halvark.UI.DebugElements;

public abstract class BaseElementViewWithLabelText<T> : BaseElementView<T> where T : BaseElementModelWithLabelText
{
    public Engine.Label Label { get; set; } = null!;

    protected override void Init(T model)
    {
        model.OnLabelTextChanged += ShowLabelText;
        // The event reports only later changes.
        ShowLabelText(model.LabelText);
    }

    protected override void Leave(T model) => model.OnLabelTextChanged -= ShowLabelText;

    void ShowLabelText(string text) => Label.Text = text;
}
