namespace Tiles;

/// <summary>
/// A step that wants the player's attention after a deal or on the map. Steps run one after another. One that is registered
/// in the project's container comes in both places, and shares the order numbers of both.
/// </summary>
public interface IOverlayFlow
{
    /// <summary>Lower ones come first.</summary>
    int Order { get; }

    /// <summary>Ends when what had to be shown is over, at once when there was nothing.</summary>
    Task DisplayFlow();
}
