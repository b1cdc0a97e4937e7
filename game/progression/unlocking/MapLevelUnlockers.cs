namespace Tiles;

/// <summary>Shows on the map what the player has won since it was last seen. Meanwhile no level can be started.</summary>
public sealed class MapLevelUnlockers(MapPresenter mapPresenter, Records records, Rewards rewards, MapShowSpeed speed, IMapLevelUnlocker[] levelUnlockers) : IOverlayFlow
{
    const int MostLevelsOneAtATime = 3;

    public int Order => 2;

    public bool IsBlockingPlaying { get; private set; }

    public async Task DisplayFlow()
    {
        if (TileGameConfig.EnablePlayEveryLevel) return;
        var start = records.LastLevelUnlockShown;
        var target = mapPresenter.ReachedLevel;
        IsBlockingPlaying = true;
        speed.Reset();
        try
        {
            // Left over when the game ended between the show and its rewards; they would hold up all later ones.
            await rewards.GiveRewardsTillLevel(start - 1);
            if (start >= target) return;
            await speed.WaitFor(mapPresenter.LevelUnlockingAnimationDelay);
            mapPresenter.SetAllPreviousLevelNodesInteractable(false, target);
            var type = target - start > MostLevelsOneAtATime ? MapLevelUnlockType.Fast : MapLevelUnlockType.OneAtATime;
            await levelUnlockers.Single(unlocker => unlocker.Type == type).UnlockLevels(start, target);
        }
        finally
        {
            mapPresenter.SetAllPreviousLevelNodesInteractable(true, target);
            mapPresenter.ShouldShowUnlockedLevels = true;
            IsBlockingPlaying = false;
        }
    }
}
