namespace Tiles;

/// <summary>Silences the game while an ad is on the screen.</summary>
public sealed class SoundManagerPause
{
    public SoundManagerPause(TileGameSoundManager soundManager, ITileGameAdManager adManager) => adManager.IsShowingAdChanged += isShowingAd =>
    {
        if (isShowingAd) soundManager.TurnMasterVolumeOff();
        else soundManager.ResetMasterVolume();
    };
}
