namespace Engine;

sealed class SilentDevice : ISoundDevice
{
    public void Dispose() { }
}
