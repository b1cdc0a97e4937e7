namespace Halvark;

/// <summary>What happens to the application as a whole.</summary>
public interface IAppLifecycleHelper
{
    /// <summary>Paused or resumed; on a resume with the length of the pause in seconds.</summary>
    event Action<bool, float>? OnApplicationPauseEvent;

    event Action<bool>? OnApplicationFocusEvent;

    /// <summary>Once a frame, with its length in seconds.</summary>
    event Action<float>? OnUpdate;

    /// <summary>Seconds of all pauses of this run, the current one included.</summary>
    float TotalPauseTime { get; }

    /// <summary>Seconds since the focus was last lost, though it may be back; 0 when it never was.</summary>
    float TimeFromLastUnfocus { get; }
}
