namespace Engine;

/// <summary>One playing of a sound: steered by the main thread, mixed on the thread of the sound device.</summary>
sealed class Voice(Sound sound)
{
    // Volume follows within a few milliseconds, so that nothing clicks.
    const float Glide = 1 / (0.002f * VoiceMix.Rate);
    const float Inaudible = 0.0005f;

    ISamples samples = null!;
    float[] block = [];
    int channels;
    int rate;
    int blockPlace;
    int blockLength;
    double place = 2;       // between the two frames below; at 1 and above the next ones are due
    float left, right, nextLeft, nextRight;
    float? level;
    bool isAtEnd;

    public volatile float Gain;
    public volatile float Pitch = 1;
    public volatile bool Loops;
    public volatile bool IsPaused;
    public volatile bool IsStopped;

    /// <summary>To be called before all else. Takes its time when the sound was never decoded.</summary>
    public void Open()
    {
        samples = sound.Open();
        channels = sound.Data.Channels;
        rate = sound.Data.Rate;
        block = new float[1024 * channels];
    }

    /// <summary>Adds what comes next to a stereo buffer. False once nothing will ever come.</summary>
    public bool AddTo(Span<float> stereo)
    {
        var isEnding = IsPaused || IsStopped;
        var target = isEnding ? 0 : Gain;
        var step = (double)Pitch * rate / VoiceMix.Rate;
        var now = level ?? target;
        for (var i = 0; i < stereo.Length; i += 2)
        {
            if (isEnding && now < Inaudible) break;
            for (; place >= 1; place--)
            {
                if (!Next()) return false;
            }

            now += (target - now) * Glide;
            stereo[i] += now * (left + (nextLeft - left) * (float)place);
            stereo[i + 1] += now * (right + (nextRight - right) * (float)place);
            place += step;
        }

        level = Math.Abs(now - target) < Inaudible ? target : now;
        return level > 0 || !IsStopped;
    }

    bool Next()
    {
        if (isAtEnd) return false;
        (left, right) = (nextLeft, nextRight);
        if (blockPlace == blockLength) ReadBlock();
        isAtEnd = blockLength == 0;
        (nextLeft, nextRight) = isAtEnd ? (0, 0) : (block[blockPlace], block[blockPlace + channels - 1]);
        blockPlace += isAtEnd ? 0 : channels;
        return true;
    }

    void ReadBlock()
    {
        blockPlace = 0;
        blockLength = samples.Read(block);
        if (blockLength > 0 || !Loops) return;
        samples.Rewind();
        blockLength = samples.Read(block);
    }
}
