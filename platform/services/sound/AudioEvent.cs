/*
 * Ties an effect to the speaker that plays it, so that SoundManager can find, fade and mute it
 * later.
 */
using Engine;

namespace Halvark;

/// <summary>One playing of an effect.</summary>
sealed class AudioEvent(string groupId, SoundEffect soundEffect, Speaker audioSource, BaseSoundEffectPlayer.Data data)
{
    /// <summary>
    /// Differs from the effect's own group for ungrouped loops, which go by their name.
    /// </summary>
    public string GroupId => groupId;

    public SoundEffect SoundEffect => soundEffect;

    public Speaker AudioSource => audioSource;

    public float FadeInDuration => data.FadeInDuration;

    public float FadeOutDuration => data.FadeOutDuration;

    public bool IsMuted { get; set; }
}
