/*
 * Switches a film picture on and off through a UIState in which Enabled lists the picture and
 * Disabled lists nothing. It begins as Disabled, so the owner has to call SetState to show the
 * mark.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Marks a button behind which an ad may come.</summary>
public sealed class AdVisuals : Component
{
    public static readonly Template<AdVisuals> Template = new(visuals =>
    {
        var film = Pieces.Picture(Art.Film, 72);
        visuals.uiState = new() { [AdVisualsUIStates.Disabled] = new(), [AdVisualsUIStates.Enabled] = new(film) };
        return new("Ad") { Components = [visuals], Children = [film] };
    });

    UIState<AdVisualsUIStates> uiState = null!;

    public void SetState(AdVisualsUIStates state) => uiState.SetState(state);

    protected override void OnCreated() => SetState(AdVisualsUIStates.Disabled);
}
