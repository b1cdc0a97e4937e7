/*
 * Keeps one player for each effect and puts them all on a single object, where other code reaches
 * them by property. GameMixer.Player builds each from a file name and assigns it to the Effects
 * group, so they share that group's volume.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>The sound effects of the game.</summary>
public sealed class SoundsContainer : Component
{
    /// <summary>
    /// The players are created with their properties but join the object only through this list, so
    /// a new effect has to be added in both places.
    /// </summary>
    public static readonly Template<SoundsContainer> Template = new(sounds => new("Sounds")
    {
        Components =
        [
            sounds, sounds.SoundTileTap, sounds.SoundTilesMatch, sounds.SoundRevive, sounds.SoundUndo, sounds.SoundSMagicMatch, sounds.SoundShuffle,
            sounds.SoundThunder, sounds.SoundTransform, sounds.SoundTeleport, sounds.SoundGoldenTile, sounds.SoundVictory, sounds.SoundLoss,
        ],
    });

    /// <summary>
    /// Varies a little in pitch, since taps follow each other quickly.
    /// </summary>
    public SoundEffectPlayer SoundTileTap { get; } = GameMixer.Player("tap", pitchVariation: 0.04f);

    public SoundEffectPlayer SoundTilesMatch { get; } = GameMixer.Player("match");

    public SoundEffectPlayer SoundRevive { get; } = GameMixer.Player("revive");

    public SoundEffectPlayer SoundUndo { get; } = GameMixer.Player("undo");

    public SoundEffectPlayer SoundSMagicMatch { get; } = GameMixer.Player("magic-match");

    public SoundEffectPlayer SoundShuffle { get; } = GameMixer.Player("shuffle");

    public SoundEffectPlayer SoundThunder { get; } = GameMixer.Player("thunder", pitchVariation: 0.12f);

    public SoundEffectPlayer SoundTransform { get; } = GameMixer.Player("transform");

    /// <summary>
    /// The file is named hop, unlike the property.
    /// </summary>
    public SoundEffectPlayer SoundTeleport { get; } = GameMixer.Player("hop");

    /// <summary>
    /// The file name comes from the event kind, so a change there changes this sound.
    /// </summary>
    public SoundEffectPlayer SoundGoldenTile { get; } = GameMixer.Player(LiveOpsEventKinds.GoldenTiles.Sound);

    public SoundEffectPlayer SoundVictory { get; } = GameMixer.Player("victory");

    public SoundEffectPlayer SoundLoss { get; } = GameMixer.Player("loss");
}
