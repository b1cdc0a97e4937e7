using System.Globalization;

namespace Engine;

public sealed record TestOptions
{
    static readonly DateTime Noon = new(2026, 3, 2, 12, 0, 0);

    DateTimeOffset? start;

    public Int2 View { get; init; } = new(540, 960);

    /// <summary>Noon by the player's clock, unless a test needs another moment.</summary>
    public DateTimeOffset Start
    {
        get => start ?? new(Noon, TimeZone.GetUtcOffset(Noon));
        init => start = value;
    }

    /// <summary>The player's, whatever that of the machine is. TEST_ZONE sets another one for all tests.</summary>
    public TimeZoneInfo TimeZone { get; init; } = TimeZoneInfo.FindSystemTimeZoneById(Environment.GetEnvironmentVariable("TEST_ZONE") ?? "UTC");

    /// <summary>The player's system writes numbers and dates like this, and speaks its language. TEST_CULTURE sets another one for all tests.</summary>
    public CultureInfo Culture { get; init; } = CultureInfo.GetCultureInfo(Environment.GetEnvironmentVariable("TEST_CULTURE") ?? "en-US");

    public int Seed { get; init; } = 1;

    /// <summary>Null: a new folder, deleted with the host.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Logged exceptions do not fail the test.</summary>
    public bool ExpectsExceptions { get; init; }

    /// <summary>Requests really go out; a frame waits a little for an open one, so that game time fits.</summary>
    public bool RealWeb { get; init; }

    /// <summary>Pictures are painted and files are written beside the frames, as in the game. For measurements, and for tests of just that.</summary>
    public bool WorksBesideFrames { get; init; }

    internal ISoundDevice SoundDevice { get; init; } = new SilentDevice();
}
