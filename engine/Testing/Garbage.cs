namespace Engine;

public static class Garbage
{
    /// <summary>Bytes that an action leaves behind: the least of some rounds, since the runtime's own bookkeeping shows up in others.</summary>
    public static long Of(Action act)
    {
        var least = long.MaxValue;
        for (var round = 0; round < 5 && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            act();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
