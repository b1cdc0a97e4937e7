/*
 * Builds a round button that starts hidden and raises CompletionButtonDown when pressed. The event
 * is read at the press, so handlers may be added after building; SetActive shows the button.
 */
using Engine;

namespace Tiles;

/// <summary>A button beside a goal that completes it.</summary>
public sealed class GoalViewCheatOverlay : Component
{
    public static readonly Template<GoalViewCheatOverlay> Template = new(overlay =>
    {
        var button = Pieces.RoundButton("Complete Goal", ButtonStyle.Sea, 72, Art.Check, () => overlay.CompletionButtonDown?.Invoke());
        button.Active = false;
        button.Add(overlay);
        return button;
    });

    public event Action? CompletionButtonDown;

    public void SetActive(bool isActive) => Object.Active = isActive;
}
