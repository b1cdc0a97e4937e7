/*
 * Hands out the same list it was given, without copying.
 */
namespace Halvark;

public sealed class SoundEffectsProvider(IReadOnlyList<SoundEffect> soundEffects) : ISoundEffectsProvider
{
    public IReadOnlyList<SoundEffect> GetSoundEffects() => soundEffects;
}
