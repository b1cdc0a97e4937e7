namespace Engine;

/// <summary>Plays single clips by name.</summary>
public sealed class ClipPlayer(params Clip[] clips) : Component, IAnimated
{
    readonly List<Clip> clips = [.. clips];
    Clip? playing;
    object? target;
    bool loops;
    float time;
    float calledUntil;

    public bool IsPlaying => playing != null;

    public string? PlayWhenShown { get; set; }

    public void Add(Clip clip) => clips.Add(clip);

    public bool Has(string name) => clips.Exists(clip => clip.Name == name);

    /// <summary>Plays from the start, in place of what plays now.</summary>
    public void Play(string name, bool? loops = null)
    {
        if (Find(name) is not { } clip) return;
        playing = clip;
        target = clip.TargetFor(Object);
        this.loops = loops ?? clip.Loops;
        (time, calledUntil) = (0, Clip.BeforeStart);
        clip.Pose(target, 0);
    }

    /// <summary>Leaves everything where it is.</summary>
    public void Stop() => playing = null;

    /// <summary>Shows a clip at a part of its length, 0 to 1, without playing.</summary>
    public void Pose(string name, float time)
    {
        if (Find(name) is { } clip) clip.Pose(clip.TargetFor(Object), time * clip.Length);
    }

    /// <summary>Jumps to the end, that of the present round for a clip that loops.</summary>
    public void Finish()
    {
        if (playing is not { } clip) return;
        if (clip.Length > 0 && time > clip.Length) time = calledUntil = time % clip.Length;
        Advance(clip.Length - time, loops: false);
    }

    void IAnimated.Step(float delta)
    {
        if (playing != null) Advance(delta, loops);
    }

    private protected override void RunningChanged(bool running)
    {
        Ambient.Get<Animators>().Set(this, running);
        if (running && PlayWhenShown != null) Play(PlayWhenShown);
    }

    void Advance(float delta, bool loops)
    {
        var clip = playing!;
        time += delta;
        var isOver = !loops && time >= clip.Length - 1e-5f;
        if (isOver || !clip.IsCalm || Ambient.Get<Animators>().IsCalmFrame) clip.Pose(target!, isOver ? clip.Length : loops ? time % clip.Length : time);

        // Over before its calls run: they may play the next clip.
        if (isOver) playing = null;
        var after = calledUntil;
        calledUntil = time;
        clip.RunCalls(target!, after, isOver ? clip.Length : time, loops);
    }

    Clip? Find(string name)
    {
        var clip = clips.Find(clip => clip.Name == name);
        if (clip == null) Log.Warning($"'{Object.Name}' has no clip '{name}'.");
        return clip;
    }
}
