using Engine;

namespace Halvark.Ads;

/// <summary>A moment, and for how many seconds the game had been paused by then.</summary>
readonly record struct DateTimeWithPause(DateTimeOffset Date, float Pause)
{
    public static DateTimeWithPause Now(IProxy proxy) => new(App.Current.Clock.GetUtcNow(), proxy.AppInfo.TotalPauseTime);

    public float SecondsUntil(DateTimeWithPause later, bool includePauseTime) =>
        (float)(later.Date - Date).TotalSeconds - (includePauseTime ? 0 : later.Pause - Pause);
}
