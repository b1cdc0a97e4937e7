/*
 * Bundles what an application needs from its surroundings as factories, functions and ready
 * values. Every member is required, so whoever creates one, a test included, has to supply the
 * whole set.
 */
namespace Engine;

/// <summary>What an application stands on. Tests bring their own.</summary>
sealed record Devices
{
    public required Func<AppOptions, IWindow> OpenWindow { get; init; }

    public required Func<ISoundDevice> OpenSound { get; init; }

    public required Func<Jobs, MainThread, IWeb> OpenWeb { get; init; }

    public required Jobs Jobs { get; init; }

    public required Func<DateTimeOffset> UtcNow { get; init; }

    public required TimeZoneInfo TimeZone { get; init; }

    public required Func<Battery> Battery { get; init; }

    public required Random Random { get; init; }

    public required Action<LogLine> Log { get; init; }
}
