using Engine;
using Halvark;

namespace Tiles;

/// <summary>The sound effects of the game.</summary>
public sealed class SoundsContainer : Component
{
    public static readonly Template<SoundsContainer> Template = new(sounds => new("Sounds")
    {
        Components =
        [
            sounds, sounds.SoundTileTap, sounds.SoundTilesMatch, sounds.SoundRevive, sounds.SoundUndo, sounds.SoundSMagicMatch, sounds.SoundShuffle,
        ],
    });

    public SoundEffectPlayer SoundTileTap { get; } = new(Sound.File("sounds/tap"));

    public SoundEffectPlayer SoundTilesMatch { get; } = new(Sound.File("sounds/match"));

    public SoundEffectPlayer SoundRevive { get; } = new(Sound.File("sounds/revive"));

    public SoundEffectPlayer SoundUndo { get; } = new(Sound.File("sounds/undo"));

    public SoundEffectPlayer SoundSMagicMatch { get; } = new(Sound.File("sounds/magic-match"));

    public SoundEffectPlayer SoundShuffle { get; } = new(Sound.File("sounds/shuffle"));
}
