/*
 * Refuses each Open, whereupon Audio discards the voices waiting to start.
 */
namespace Engine;

sealed class SilentDevice : ISoundDevice
{
    public bool Open(VoiceMix mix) => false;

    public void Pause(bool on) { }

    public void Dispose() { }
}
