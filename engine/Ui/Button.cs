/*
 * Hands a click that Control lets through to one settable delegate.
 */
namespace Engine;

public class Button : Control
{
    public Action? Clicked { get; set; }

    private protected override void OnClicked() => Clicked?.Invoke();
}
