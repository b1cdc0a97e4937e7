namespace Tiles;

public sealed class TeleportingCheats(IGameModel gameModel, TeleportingTilesMechanics teleportingTilesMechanics)
{
    /// <summary>Whether the game screen shows a button to teleport.</summary>
    public bool IsEnabled { get; set; }

    public void TeleportTiles()
    {
        if (gameModel.Game is { LevelType: LevelType.TeleportingTiles, GameModeStates.TeleportingTiles: { } teleportingTiles })
            teleportingTilesMechanics.Teleport(teleportingTiles);
    }
}
