/*
 * Fetches its effects from a provider on first use and keeps that list until another provider is
 * set.
 */
using Engine;

namespace Halvark;

/// <summary>Its effects can be exchanged while it lives.</summary>
public sealed class SoundEffectPlayerFromProvider : BaseSoundEffectPlayer
{
    IReadOnlyList<SoundEffect>? soundEffects;

    public override IReadOnlyList<SoundEffect> SoundEffects => soundEffects ??= SoundEffectsProvider.GetSoundEffects();

    public ISoundEffectsProvider SoundEffectsProvider
    {
        get;
        set
        {
            if (value == null!)
            {
                Log.Error("soundEffectsProvider can not be null.");
                return;
            }

            // Stop needs the old index and the old list, so it must come before both are cleared.
            Stop();
            ResetIndex();
            soundEffects = null;
            field = value;
        }
    } = new SoundEffectsProvider([]);
}
