/*
 * Supplies the effects that SoundEffectPlayerFromProvider fetches when first needed.
 */
namespace Halvark;

public interface ISoundEffectsProvider
{
    IReadOnlyList<SoundEffect> GetSoundEffects();
}
