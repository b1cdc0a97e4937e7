/*
 * Passes clicks to the model's OnClick, and lets the model decide whether the button is
 * interactable.
 */
namespace Halvark.UI.DebugElements;

public sealed class ButtonElementView : BaseElementViewWithLabelText<Button>
{
    public Engine.Button Button { get; set; } = null!;

    /// <summary>
    /// Subscribed once, not per model: Model is read at the click, so a reused view calls its
    /// present model.
    /// </summary>
    protected override void OnCreated() => Button.Clicked += () => Model?.OnClick?.Invoke();

    protected override void Init(Button model)
    {
        base.Init(model);
        model.OnInteractableChanged += ShowInteractable;
        ShowInteractable(model.Interactable);
    }

    protected override void Leave(Button model)
    {
        base.Leave(model);
        model.OnInteractableChanged -= ShowInteractable;
    }

    void ShowInteractable(bool isInteractable) => Button.Interactable = isInteractable;
}
