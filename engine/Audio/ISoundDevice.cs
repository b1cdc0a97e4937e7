namespace Engine;

/// <summary>Where the sound comes out.</summary>
interface ISoundDevice : IDisposable
{
    /// <summary>Plays the mix from now on, on the device that the system prefers now. False when there is none.</summary>
    bool Open(VoiceMix mix);

    void Pause(bool on);
}
