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
            sounds.SoundThunder, sounds.SoundVictory, sounds.SoundLoss,
        ],
    });

    public SoundEffectPlayer SoundTileTap { get; } = Player("tap", pitchVariation: 0.04f);

    public SoundEffectPlayer SoundTilesMatch { get; } = Player("match");

    public SoundEffectPlayer SoundRevive { get; } = Player("revive");

    public SoundEffectPlayer SoundUndo { get; } = Player("undo");

    public SoundEffectPlayer SoundSMagicMatch { get; } = Player("magic-match");

    public SoundEffectPlayer SoundShuffle { get; } = Player("shuffle");

    public SoundEffectPlayer SoundThunder { get; } = Player("thunder", pitchVariation: 0.12f);

    public SoundEffectPlayer SoundVictory { get; } = Player("victory");

    public SoundEffectPlayer SoundLoss { get; } = Player("loss");

    static SoundEffectPlayer Player(string name, float pitchVariation = 0) =>
        new(new SoundEffect(Sound.File($"sounds/{name}"), GameMixer.Effects) { PitchVariation = pitchVariation });
}
