namespace Engine;

/// <summary>
/// Plays a film into a texture, with its sound out of the speaker beside it. Each film that was started ends with exactly
/// one of <see cref="Ended"/>, <see cref="Failed"/> and <see cref="Stop"/>; switching the component off stops it too.
/// </summary>
public sealed class Video : Component
{
    Film? film;
    string? failure;
    double startedAt;
    bool isDecoding;

    /// <summary>The path of the film, also as a "file://" address.</summary>
    public string Source { get; set; } = "";

    /// <summary>Shows the film from the call of <see cref="Play"/>, and its last picture after the end. Each play has a new one.</summary>
    public Texture? Texture => film?.Texture;

    /// <summary>The number of the picture that is shown, from 0.</summary>
    public long Frame { get; private set; }

    public Action? Ended { get; set; }

    /// <summary>Gets the reason.</summary>
    public Action<string>? Failed { get; set; }

    /// <summary>Stays true while the window is minimised; the film waits then.</summary>
    public bool IsPlaying { get; private set; }

    Speaker? Speaker => Object.Get<Speaker>();

    static double Now => Ambient.Get<Audio>().Now;

    public void Play()
    {
        Stop();
        if (!IsRunning)
        {
            // Whoever waits for the end must not wait for ever.
            Ambient.Get<MainThread>().Post(_ => Failed?.Invoke("The film is not on the screen."), null);
            return;
        }

        (IsPlaying, isDecoding, startedAt, Frame, film, failure) = (true, false, Now, 0, null, null);
        try
        {
            film = new(Source.StartsWith("file://", StringComparison.Ordinal) ? Source["file://".Length..] : Source);
            Show(film, 0).Forget();
            if (film.Sound == null || Speaker is not { } speaker) return;
            speaker.Sound = film.Sound;
            speaker.Play();
        }
        catch (Exception e)
        {
            // Told in the next frame, never inside this call.
            failure = e.Message;
        }
    }

    public void Stop()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        Speaker?.Stop();
    }

    protected override void OnFrame(float delta)
    {
        if (!IsPlaying) return;
        var time = Now - startedAt;
        if (failure != null || time >= film!.Length)
        {
            Stop();
            if (failure == null) Ended?.Invoke();
            else Failed?.Invoke(failure);
            return;
        }

        // On a slow machine pictures are left out, and the film keeps its time.
        var due = (int)(time * film.Rate);
        if (!isDecoding && due != Frame) Show(film, due).Forget();
    }

    protected override void OnDisabled() => Stop();

    async Task Show(Film film, int frame)
    {
        isDecoding = true;
        try
        {
            await Ambient.Get<Jobs>().Run(() => film.Decode(frame));
            if (this.film != film) return;
            film.Turn();
            Frame = frame;
        }
        catch (Exception e)
        {
            if (this.film == film) failure = e.Message;
        }

        if (this.film == film) isDecoding = false;
    }
}
