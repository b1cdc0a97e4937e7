/*
 * Holds a label text and reports the new value to listeners, but only when it differs from the
 * old.
 */
namespace Halvark.UI.DebugElements;

public abstract class BaseElementModelWithLabelText : IElementModel
{
    public event Action<string>? OnLabelTextChanged;

    public string LabelText
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OnLabelTextChanged?.Invoke(value);
        }
    } = "";
}
