using Engine;

namespace Tiles;

/// <summary>The names under which sounds find their place in the mixer.</summary>
public static class GameMixer
{
    public static readonly MixerGroup Effects = new("Effects");
    public static readonly MixerGroup Music = new("Music");

    public static Mixer Create()
    {
        var master = new MixerGroup("Master", TileGameSoundManager.MasterVolumeMixerParam);
        return new(master, Effects with { Level = "SoundEffectsVolume", Parent = master }, Music with { Level = "MusicVolume", Parent = master });
    }
}
