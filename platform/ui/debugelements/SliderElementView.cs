/*
 * Shows a Slider model: Init sets up the widget, and OnMoved passes the player's moves to the
 * model's handler and renews the number.
 */
using System.Globalization;

namespace Halvark.UI.DebugElements;

public sealed class SliderElementView : BaseElementViewWithLabelText<Slider>
{
    public Engine.Slider Slider { get; set; } = null!;

    public Engine.Label TextValue { get; set; } = null!;

    protected override void OnCreated() => Slider.Changed += OnMoved;

    protected override void Init(Slider model)
    {
        base.Init(model);
        (Slider.Min, Slider.Max, Slider.WholeNumbers) = (model.Min, model.Max, model.WholeNumbers);
        // Follows the range, so that the widget already has this model's limits.
        Slider.SetQuietly(model.Value);
        ShowValue(model);
    }

    void OnMoved(float value)
    {
        if (Model is not { } model) return;
        model.OnValueChangedHandler?.Invoke(value);
        ShowValue(model);
    }

    /// <summary>
    /// The number comes from the widget; "{0:0.00}" shows 0.5 as 0.50.
    /// </summary>
    void ShowValue(Slider model) =>
        TextValue.Text = string.Format(CultureInfo.InvariantCulture, model.Format.Length > 0 ? model.Format : "{0}", Slider.Value);
}
