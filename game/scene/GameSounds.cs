using Engine;

namespace Tiles;

/// <summary>Plays the sounds of the game.</summary>
public sealed class GameSounds : ITickable, IInitializable, IDisposable
{
    readonly SoundsContainer sounds;
    readonly AppEvents appEvents;
    bool hasPlayedMatchThisFrame;

    public GameSounds(
        SoundsContainer sounds, GameEvents gameEvents, TileGamePresenter tileGamePresenter, PowerUpsProvider powerUpsProvider, AppEvents appEvents)
    {
        this.sounds = sounds;
        this.appEvents = appEvents;
        tileGamePresenter.MatchAnimationStarted += OnMatchAnimationStarted;
        gameEvents.ReviverUsed += sounds.SoundRevive.Play;
        foreach (var kind in PowerUpKinds.All) powerUpsProvider.GetPowerUp(kind.Id)!.Used += kind.Sound(sounds).Play;
    }

    public void Initialize() => appEvents.TileMovedToHand += OnTileMovedToHand;

    public void Dispose() => appEvents.TileMovedToHand -= OnTileMovedToHand;

    public void Tick() => hasPlayedMatchThisFrame = false;

    void OnTileMovedToHand(Tile tile, bool tappedByPlayer)
    {
        if (!tile.IsMovedByMagicMatch) sounds.SoundTileTap.Play();
    }

    void OnMatchAnimationStarted()
    {
        if (hasPlayedMatchThisFrame) return;
        hasPlayedMatchThisFrame = true;
        sounds.SoundTilesMatch.Play();
    }
}
