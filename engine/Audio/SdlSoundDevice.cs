/*
 * Plays a VoiceMix through an SDL audio stream on the default playback device. Open creates the
 * stream, and from then on SDL calls Fill on a thread of its own whenever it wants more data. Fill
 * finds its way back to the object through a GCHandle, which has to outlive the stream.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

sealed unsafe class SdlSoundDevice : ISoundDevice
{
    readonly float[] buffer = new float[1024];
    GCHandle self;
    VoiceMix? mix;
    SDL_AudioStream* stream;
    bool isMissed;

    public bool Open(VoiceMix from)
    {
        Close();
        mix = from;
        // The handle keeps this object from being collected while native code refers to it. It is
        // reused when the device is opened anew.
        if (!self.IsAllocated) self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = VoiceMix.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
            // SDL opens such a stream paused, so it must be resumed before anything is heard.
            if (stream != null && SDL_ResumeAudioStreamDevice(stream)) return true;
        }

        // Only the first failure is logged, however often Open is tried.
        if (!isMissed) Log.Warning($"There will be no sound: {SDL_GetError()}");
        isMissed = true;
        return false;
    }

    public void Pause(bool on)
    {
        if (stream == null) return;
        if (on) SDL_PauseAudioStreamDevice(stream);
        else SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose()
    {
        // The stream goes first: a callback that still ran would look up a freed handle.
        Close();
        if (self.IsAllocated) self.Free();
    }

    /// <summary>Waits for a callback that still runs.</summary>
    void Close()
    {
        if (stream != null) SDL_DestroyAudioStream(stream);
        stream = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(IntPtr device, SDL_AudioStream* stream, int needed, int total)
    {
        var self = (SdlSoundDevice)GCHandle.FromIntPtr(device).Target!;
        // Counts in bytes. A buffer is 4096 bytes, or 512 stereo frames, so a need of 5000 takes
        // two rounds and the surplus waits in the stream.
        for (; needed > 0; needed -= self.buffer.Length * sizeof(float))
        {
            self.mix!.Fill(self.buffer);
            fixed (float* samples = self.buffer) SDL_PutAudioStreamData(stream, (IntPtr)samples, self.buffer.Length * sizeof(float));
        }
    }
}
