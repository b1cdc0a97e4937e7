namespace Tiles;

public sealed class GoldenTileEventCheats(LiveOpsEventsManager eventsManager, GoldenTilesMechanics mechanics, NavigationContainer navigation)
    : LiveOpsEventCheats(eventsManager)
{
    /// <summary>As if so many had been found on the level that is being played; less than 0 takes them away again.</summary>
    public void CollectGoldenTiles(int count)
    {
        mechanics.IncrementCollectedGoldenTilesOnLevel(count);
        navigation.SceneNavigation?.GetScreenByTypeFromStack(typeof(GameScreen))?.Object.Below<GoldenTileGameScreenCounter>().FirstOrDefault()?.Add(count);
    }
}
