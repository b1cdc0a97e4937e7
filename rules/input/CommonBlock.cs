namespace Tiles;

/// <summary>Keeps something from acting while at least one reason is held. Whoever blocks unblocks with the same reason.</summary>
public sealed class CommonBlock
{
    readonly HashSet<string> blockReasons = [];
    int holds;

    public event Action<bool>? BlockedStatusUpdated;

    public bool IsBlocked => blockReasons.Count > 0;

    public void Block(string reason) => SetBlocked(reason, true);

    public void Unblock(string reason) => SetBlocked(reason, false);

    /// <summary>Blocks until the answer is disposed: <c>using var hold = block.Hold("reason")</c> also lets go after a failure.</summary>
    public IDisposable Hold(string reason)
    {
        // Of two who hold it for the same reason, the first to let go must not free what the other one needs.
        var own = $"{reason} {++holds}";
        Block(own);
        return new Holder(this, own);
    }

    public void SetBlocked(string reason, bool blocked)
    {
        if (blocked) blockReasons.Add(reason);
        else blockReasons.Remove(reason);
        BlockedStatusUpdated?.Invoke(IsBlocked);
    }

    public void Clear() => blockReasons.Clear();

    sealed class Holder(CommonBlock block, string reason) : IDisposable
    {
        public void Dispose() => block.Unblock(reason);
    }
}
