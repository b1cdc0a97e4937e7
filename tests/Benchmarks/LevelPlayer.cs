using Engine;
using Tiles;

namespace Benchmarks;

/// <summary>Plays the whole game by real taps, without a window.</summary>
sealed class LevelPlayer : IDisposable
{
    /// <summary>The one with the most tiles.</summary>
    public const int LargestLevel = 150;

    public LevelPlayer(int level, TestOptions? options = null)
    {
        Host = new(options);
        Host.App.Preferences.Set("tiles_last_level_won", level - 1);

        // Its node on the map was opened before.
        Host.App.Preferences.Set("TilesMapLastLevelUnlockShown", level);
        Host.App.Preferences.Set("KVQ_AdManager_GDPRConsentStatus", 1);
        Host.Start(ProjectScene.Recipe);
        Host.Advance(5);
    }

    public TestHost Host { get; }

    public IGame? Game => IsInGameScene ? Get<GameModel>().Game : null;

    bool HasTiles => IsInGameScene && Host.App.Scenes.Current!.Root.Below<BaseTileView>().Any();

    bool IsInGameScene => Host.App.Scenes.Current!.Name == TileGameScenes.GameScene;

    /// <summary>At home, and again where boosters are offered, until the tiles are there. Popups on the way are sent away.</summary>
    public void PressPlay()
    {
        for (var seconds = 0.0; seconds < 30; seconds += 0.1)
        {
            if (HasTiles) return;
            if (Host.App.Scenes.Find("Play") is { } play && Host.App.Input.HitsAt(Host.App.Input.MiddleOf(play)) is [var front, ..])
            {
                if (front == play) Host.Click(play);
                else if (front.Name == "Background") Host.Press(Key.Escape);
            }

            Host.Advance(0.1);
        }

        throw new InvalidOperationException("There is no way into the level.");
    }

    /// <summary>Taps a free tile that brings a match nearer.</summary>
    public void TapTile()
    {
        if (Game is not { } game) return;
        var hand = game.Hand.Tiles.ToLookup(tile => tile.TileIcon);
        var free = game.Board.Where(tile => tile.IsSelectable).ToLookup(tile => tile.TileIcon);
        var best = free.MaxBy(icon => Math.Min(3, hand[icon.Key].Count() + icon.Count()) * 10 + hand[icon.Key].Count())?.First();
        if (Host.App.Scenes.Current!.Root.Below<BaseTileView>().FirstOrDefault(view => view.Tile == best) is not { } found) return;
        Host.Press(Host.App.Input.MiddleOf(found.Object));
        Host.Release();
    }

    /// <summary>Strikes a dozen tiles off the board.</summary>
    public void StartStorm()
    {
        var views = Host.App.Scenes.Current!.Root.Below<BaseTileView>().Where(view => view.Tile?.State == TileStates.OnBoard).Take(12).ToList();
        Get<DestructionBoosterController>().Act(views).Forget();
    }

    /// <summary>Goes home from any place of a game, where the next level waits.</summary>
    public void Leave()
    {
        var level = Get<GameModel>().LevelNumber;
        Get<GameProcess>().ExitGame("Settings").Forget();
        Host.Advance(4);
        Get<Records>().MaxLevelNumberWon = level;
    }

    public void Dispose() => Host.Dispose();

    T Get<T>() => Host.App.Scenes.Current!.Container.Get<T>();
}
