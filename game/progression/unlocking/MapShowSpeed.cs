using Engine;

namespace Tiles;

/// <summary>Waits for what the map shows. Once the player taps, the rest of the show takes no time.</summary>
public sealed class MapShowSpeed
{
    readonly Pointer pointer = App.Current.Input.Pointer;

    /// <summary>The player has tapped.</summary>
    public bool IsSkipping { get; private set; }

    public void Reset() => IsSkipping = false;

    public async Task WaitFor(Tween tween)
    {
        while (tween.IsRunning)
        {
            if (IsTapped()) tween.Kill(finish: true);
            else await Wait.NextFrame();
        }
    }

    public async Task WaitFor(double seconds)
    {
        var end = App.Current.Clock.Time + seconds;
        while (!IsTapped() && App.Current.Clock.Time < end) await Wait.NextFrame();
    }

    bool IsTapped() => IsSkipping |= pointer.WentDown();
}
