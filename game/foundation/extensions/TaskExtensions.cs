using Engine;

namespace Tiles;

public static class TaskExtensions
{
    const double NoLimit = -1;

    /// <summary>Tests the condition now and then on the main thread. Throws <see cref="TimeoutException"/> when it takes too long.</summary>
    /// <param name="condition">What is waited for.</param>
    /// <param name="frequency">Milliseconds between two tests.</param>
    /// <param name="timeout">Milliseconds, or -1 for no limit.</param>
    public static async Task WaitUntil(Func<bool> condition, double frequency = 25, double timeout = NoLimit)
    {
        var clock = App.Current.Clock;
        var (end, next) = (clock.Time + timeout / 1000, clock.Time);
        var isMet = false;
        await Wait.Until(() => (isMet = IsMet()) || (timeout != NoLimit && clock.Time >= end));
        if (!isMet) throw new TimeoutException();

        bool IsMet()
        {
            if (clock.Time < next) return false;
            next = clock.Time + frequency / 1000;
            return condition();
        }
    }

    public static Task WaitWhile(Func<bool> condition, double frequency = 25, double timeout = NoLimit) =>
        WaitUntil(() => !condition(), frequency, timeout);
}
