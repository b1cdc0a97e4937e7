/*
 * Chooses the view by the runtime type of the model: ModelUpdated first makes the six views
 * inactive, then hands the model to the matching one through Show, which also gives the cell that
 * view's preferred size.
 */
using Engine;

namespace Halvark.UI.DebugElements;

/// <summary>A cell that has a view for each kind of model, and shows the one that fits.</summary>
public sealed class ElementView : ListViewCell<IElementModel>
{
    public LabelElementView LabelView { get; set; } = null!;

    public ButtonElementView ButtonView { get; set; } = null!;

    public ToggleElementView ToggleView { get; set; } = null!;

    public InputFieldElementView InputFieldView { get; set; } = null!;

    public SliderElementView SliderView { get; set; } = null!;

    public DropdownElementView DropdownView { get; set; } = null!;

    public LayoutSize LayoutElement { get; set; } = null!;

    protected override void ModelUpdated()
    {
        // The cell may have shown another kind of model before, so its view has to go first.
        foreach (var view in (Component[])[LabelView, ButtonView, ToggleView, InputFieldView, SliderView, DropdownView]) view.Object.Active = false;
        // Null or a kind without a case matches nothing, and the views stay inactive.
        switch (Model)
        {
            case Label label:
                Show(LabelView, label);
                break;
            case Button button:
                Show(ButtonView, button);
                break;
            case Toggle toggle:
                Show(ToggleView, toggle);
                break;
            case InputField inputField:
                Show(InputFieldView, inputField);
                break;
            case Slider slider:
                Show(SliderView, slider);
                break;
            case Dropdown dropdown:
                Show(DropdownView, dropdown);
                break;
        }
    }

    /// <summary>
    /// T ties both arguments together, so pairing a view with the wrong kind of model doesn't
    /// compile.
    /// </summary>
    void Show<T>(BaseElementView<T> view, T model) where T : class, IElementModel
    {
        view.SetModel(model);
        if (view.LayoutElement != null) LayoutElement.Preferred = view.LayoutElement.Preferred;
    }
}
