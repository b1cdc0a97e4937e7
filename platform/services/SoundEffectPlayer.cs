using Engine;

namespace Halvark;

/// <summary>Plays a sound effect when it is told to.</summary>
public sealed class SoundEffectPlayer(Sound sound) : Component
{
    readonly Speaker speaker = new() { Sound = sound };

    public void Play()
    {
        speaker.Stop();
        speaker.Play();
    }

    protected override void OnCreated() => Object.Add(speaker);
}
