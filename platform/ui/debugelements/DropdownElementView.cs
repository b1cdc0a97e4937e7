/*
 * Ties a Dropdown model to a Choice widget: the player's pick reaches the model through Choose,
 * and changes of CurrentIndex by code come back until Leave.
 */
using Engine;

namespace Halvark.UI.DebugElements;

public sealed class DropdownElementView : BaseElementViewWithLabelText<Dropdown>
{
    public Choice Dropdown { get; set; } = null!;

    protected override void OnCreated() => Dropdown.Changed += index => Model?.Choose(index);

    protected override void Init(Dropdown model)
    {
        base.Init(model);
        Dropdown.Options = model.Options;
        Dropdown.SetQuietly(model.CurrentIndex);
        model.CurrentIndexChanged += Dropdown.SetQuietly;
    }

    protected override void Leave(Dropdown model)
    {
        base.Leave(model);
        // Without this, a model that has left would go on moving the widget.
        model.CurrentIndexChanged -= Dropdown.SetQuietly;
    }
}
