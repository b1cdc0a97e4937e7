/*
 * Passes the application's pause, focus and frame signals on as events and keeps the times of
 * pauses and focus losses. The handlers are attached in OnCreated and removed in OnDestroyed; they
 * store the moments from which the two time properties are computed.
 */
using Engine;

namespace Halvark;

/// <summary>Stands on the platform's object, which lives as long as the application.</summary>
public sealed class AppLifecycleHelper : Component, IAppLifecycleHelper
{
    float totalPauseTime;
    DateTimeOffset? pausedAt, unfocusedAt;

    public event Action<bool, float>? OnApplicationPauseEvent;

    public event Action<bool>? OnApplicationFocusEvent;

    public event Action<float>? OnUpdate;

    /// <summary>
    /// Includes a pause that is still running.
    /// </summary>
    public float TotalPauseTime => totalPauseTime + SecondsSince(pausedAt);

    /// <summary>
    /// Returning focus does not reset this; it is 0 until focus is first lost.
    /// </summary>
    public float TimeFromLastUnfocus => SecondsSince(unfocusedAt);

    protected override void OnCreated()
    {
        App.Current.PauseChanged += HandlePause;
        App.Current.FocusChanged += HandleFocus;
    }

    protected override void OnFrame(float delta) => OnUpdate?.Invoke(delta);

    protected override void OnDestroyed()
    {
        App.Current.PauseChanged -= HandlePause;
        App.Current.FocusChanged -= HandleFocus;
    }

    void HandlePause(bool paused)
    {
        // Taken before pausedAt is cleared: after a pause of 30 seconds the event brings false and
        // 30.
        var length = SecondsSince(pausedAt);
        if (paused)
        {
            pausedAt = App.Current.Clock.GetUtcNow();
        }
        else
        {
            pausedAt = null;
            // Added before the event, so a handler reading TotalPauseTime finds this pause counted
            // once.
            totalPauseTime += length;
        }

        OnApplicationPauseEvent?.Invoke(paused, length);
    }

    void HandleFocus(bool hasFocus)
    {
        if (!hasFocus) unfocusedAt = App.Current.Clock.GetUtcNow();
        OnApplicationFocusEvent?.Invoke(hasFocus);
    }

    static float SecondsSince(DateTimeOffset? time) => time == null ? 0 : (float)(App.Current.Clock.GetUtcNow() - time.Value).TotalSeconds;
}
