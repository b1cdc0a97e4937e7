namespace Engine;

/// <summary>Plays single clips by name.</summary>
public sealed class ClipPlayer(params Clip[] clips) : Component
{
    readonly List<Clip> clips = [.. clips];

    public bool IsPlaying => throw new NotImplementedException();

    public string? PlayWhenShown { get; set; }

    public void Add(Clip clip) => clips.Add(clip);

    public bool Has(string name) => clips.Exists(clip => clip.Name == name);

    public void Play(string name, bool? loops = null) => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();

    /// <summary>Shows a clip at a part of its length, 0 to 1, without playing.</summary>
    public void Pose(string name, float time) => throw new NotImplementedException();

    public void Finish() => throw new NotImplementedException();
}
