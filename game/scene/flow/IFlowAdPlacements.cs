/*
 * Lets callers such as MapGame and TileGamePresenter name an ad placement without knowing which
 * flow is being played.
 */
namespace Tiles;

/// <summary>The names of a flow's places for ads.</summary>
public interface IFlowAdPlacements
{
    string GamePostDeal { get; }
    string HomeToGame { get; }
    string SettingsToHome { get; }
    string GameEnd { get; }
    string GameWonToNextLevel { get; }
    string GameWonToHome { get; }
    string GameLostToHome { get; }
    string GameLostToReplay { get; }
    string SettingsToReplay { get; }
    string GameLostToRevived { get; }
    string PowerUpForAdNoConfirmation { get; }
}
