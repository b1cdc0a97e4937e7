/*
 * Plays from the effects given at construction; without any, Play does nothing.
 */
namespace Halvark;

public sealed class SoundEffectPlayer(params SoundEffect[] soundEffects) : BaseSoundEffectPlayer
{
    public override IReadOnlyList<SoundEffect> SoundEffects => soundEffects;
}
