/*
 * Connects events of play to the sounds of the container. Most are hooked up in the constructor
 * and simply play their sound, while the tap sound is heard only between Initialize and Dispose.
 * Matches share a flag with Tick, which limits how often their sound starts.
 */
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
        gameEvents.BoardTeleporting += _ => sounds.SoundTeleport.Play();
        gameEvents.TileAnimationCompleteMoveToGoldenTilesCounter += sounds.SoundGoldenTile.Play;
        gameEvents.BoosterApplied += OnBoosterApplied;
        // Each kind in PowerUpKinds.All needs a power-up in the provider, or the constructor fails
        // here.
        foreach (var kind in PowerUpKinds.All) powerUpsProvider.GetPowerUp(kind.Id)!.Used += kind.Sound(sounds).Play;
    }

    public void Initialize() => appEvents.TileMovedToHand += OnTileMovedToHand;

    public void Dispose() => appEvents.TileMovedToHand -= OnTileMovedToHand;

    /// <summary>
    /// Allows the match sound again; without this call it would be heard only once.
    /// </summary>
    public void Tick() => hasPlayedMatchThisFrame = false;

    void OnTileMovedToHand(Tile tile, bool tappedByPlayer)
    {
        // The first lesson lays tiles there that nobody has tapped, while the scene is still covered.
        if (!tile.IsMovedByMagicMatch && !tile.IsInteractionBlocked) sounds.SoundTileTap.Play();
    }

    /// <summary>The storm has its thunder with each bolt.</summary>
    Task OnBoosterApplied(string type)
    {
        if (type == BoosterConstants.BoosterTransform) sounds.SoundTransform.Play();
        return Task.CompletedTask;
    }

    void OnMatchAnimationStarted()
    {
        // When three matches start between two ticks, the first one plays the sound and the other
        // two stay silent.
        if (hasPlayedMatchThisFrame) return;
        hasPlayedMatchThisFrame = true;
        sounds.SoundTilesMatch.Play();
    }
}
