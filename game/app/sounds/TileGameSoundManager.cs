/*
 * Gives the sound manager the game's mixer and controls its master level, which SoundManagerPause
 * turns off and resets around ads.
 */
using Engine;
using Halvark;

namespace Tiles;

public sealed class TileGameSoundManager : SoundManager
{
    public const string MasterVolumeMixerParam = "MasterVolume";

    public TileGameSoundManager() => AudioMixer = GameMixer.Create();

    /// <summary>Decibels.</summary>
    public float MasterVolume
    {
        get => AudioMixer.GetLevel(MasterVolumeMixerParam);
        set => AudioMixer.SetLevel(MasterVolumeMixerParam, value);
    }

    public void TurnMasterVolumeOff() => MasterVolume = Mixer.Silence;

    /// <summary>
    /// Clears the set level; no earlier value is remembered and put back.
    /// </summary>
    public void ResetMasterVolume() => AudioMixer.ClearLevel(MasterVolumeMixerParam);
}
