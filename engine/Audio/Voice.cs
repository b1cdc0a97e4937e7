namespace Engine;

/// <summary>One playing of a sound: steered by the main thread, mixed on the thread of the sound device.</summary>
sealed class Voice(Sound sound)
{
    // Volume follows within a few milliseconds, so that nothing clicks.
    const float Glide = 1 / (0.002f * VoiceMix.Rate);
    const float Inaudible = 0.0005f;

    Jobs jobs = null!;
    ISamples samples = null!;
    float[] block = [];
    int channels;
    int rate;
    int blockPlace;
    int blockLength;
    double place = 2;       // between the two frames below; at 1 and above the next ones are due
    float left, right, nextLeft, nextRight;
    float? level;
    long frame;             // how many were taken from the sound, in this round of a loop
    long decodedFrame;      // how far the samples are
    bool isBehind;          // the samples were left alone while nobody heard them
    Task? catchingUp;
    bool isAtEnd;

    public volatile float Gain;
    public volatile float Pitch = 1;
    public volatile bool Loops;
    public volatile bool IsPaused;
    public volatile bool IsStopped;

    /// <summary>To be called before all else. Takes its time when the sound was never decoded.</summary>
    public void Open(Jobs jobs)
    {
        this.jobs = jobs;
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
        if (!isEnding && ((now == 0 && target == 0) || (isBehind && !CatchUp()))) return Skip(stereo.Length / 2, step);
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

    /// <summary>What nobody hears is not decoded. Its place moves on as if it were, so that it stays in step with the others.</summary>
    bool Skip(int count, double step)
    {
        var (length, end) = (sound.Data.Frames, place + (count - 1) * step);
        var skipped = (long)end;
        (place, frame, isBehind, level) = (end - skipped + step, frame + skipped, true, 0);
        if (length > 0 && Loops) frame = (frame - 1) % length + 1;
        return length > 0 && frame <= length;
    }

    /// <summary>False while another thread still decodes what was left out: that may be a minute of music.</summary>
    bool CatchUp()
    {
        // The two frames between which the place lies are taken anew.
        var length = sound.Data.Frames;
        var from = (frame - 2 + length) % length;
        catchingUp ??= jobs.Run(() => Decode(from));
        if (!catchingUp.IsCompleted) return false;
        catchingUp.GetAwaiter().GetResult();
        Decode(from);
        (catchingUp, isBehind, isAtEnd, frame) = (null, false, false, from);
        return Next() && Next();
    }

    void Decode(long until)
    {
        if (until < decodedFrame) Rewind();
        while (decodedFrame < until && samples.Read(block.AsSpan(0, (int)Math.Min(block.Length, (until - decodedFrame) * channels))) is var read and > 0)
            decodedFrame += read / channels;
        (blockPlace, blockLength) = (0, 0);
    }

    void Rewind()
    {
        samples.Rewind();
        decodedFrame = 0;
    }

    bool Next()
    {
        if (isAtEnd) return false;
        frame++;
        (left, right) = (nextLeft, nextRight);
        if (blockPlace == blockLength) ReadBlock();
        isAtEnd = blockLength == 0;
        (nextLeft, nextRight) = isAtEnd ? (0, 0) : (block[blockPlace], block[blockPlace + channels - 1]);
        blockPlace += isAtEnd ? 0 : channels;
        return true;
    }

    void ReadBlock()
    {
        Read();
        if (blockLength > 0 || !Loops) return;
        Rewind();
        frame = 1;
        Read();

        void Read()
        {
            (blockPlace, blockLength) = (0, samples.Read(block));
            decodedFrame += blockLength / channels;
        }
    }
}
