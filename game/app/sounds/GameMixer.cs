using Engine;
using Halvark;

namespace Tiles;

/// <summary>The names under which sounds find their place in the mixer.</summary>
public static class GameMixer
{
    public static readonly MixerGroup Effects = new("Effects");
    public static readonly MixerGroup Music = new("Music");

    /// <summary>Plays an effect of the game; to be put on an object.</summary>
    /// <param name="sound">Its file in the folder of sounds.</param>
    /// <param name="pitchVariation">So that many of them in a row do not sound like a machine.</param>
    public static SoundEffectPlayer Player(string sound, float pitchVariation = 0) =>
        new(new SoundEffect(Sound.File($"sounds/{sound}"), Effects) { PitchVariation = pitchVariation });

    public static Mixer Create()
    {
        var master = new MixerGroup("Master", TileGameSoundManager.MasterVolumeMixerParam);
        return new(master, Effects with { Level = "SoundEffectsVolume", Parent = master }, Music with { Level = "MusicVolume", Parent = master });
    }
}
