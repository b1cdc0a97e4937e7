namespace Engine;

public sealed record TestOptions
{
    public Int2 View { get; init; } = new(540, 960);

    public DateTimeOffset Start { get; init; } = new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero);

    public int Seed { get; init; } = 1;

    /// <summary>Null: a new folder, deleted with the host.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Logged exceptions do not fail the test.</summary>
    public bool ExpectsExceptions { get; init; }

    /// <summary>Requests really go out; a frame waits a little for an open one, so that game time fits.</summary>
    public bool RealWeb { get; init; }

    /// <summary>Pictures are painted beside the frames, as in the game. For measurements only.</summary>
    public bool WorksBesideFrames { get; init; }

    internal ISoundDevice SoundDevice { get; init; } = new SilentDevice();
}
