using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>
/// Lets the dimming behind a popup stay until the next one stands, so that what lies behind does not flash up between
/// them: <c>using var dimming = BackdropKeeper.Hold(navigation)</c>. It ends with the block, whatever came between.
/// </summary>
public sealed class BackdropKeeper(TileGameNavigation navigation)
{
    /// <summary>About as long as one popup needs to close and the next one to begin.</summary>
    const float MomentSeconds = 0.25f;

    readonly List<Holder> holders = [];

    public static IDisposable? Hold(INavigation navigation) => (navigation as TileGameNavigation)?.Backdrops.Hold(isBrief: false);

    /// <summary>Where nobody knows whether another popup follows, the dimming waits for it only for a moment.</summary>
    public static IDisposable? HoldBriefly(INavigation navigation) => (navigation as TileGameNavigation)?.Backdrops.Hold(isBrief: true);

    /// <summary>The last popup has just gone, and its dimming would serve another one.</summary>
    public static bool IsWaiting(INavigation? navigation) => (navigation as TileGameNavigation)?.Backdrops.FindLeaving() != null;

    /// <summary>What a new popup can go on with.</summary>
    internal Backdrop? FindLeaving() => navigation.Object.Below<Backdrop>().FirstOrDefault(backdrop => backdrop.IsLeaving());

    /// <summary>False when no popup is about to follow.</summary>
    internal bool TryKeep(Backdrop backdrop)
    {
        if (holders.Count == 0) return false;
        backdrop.StepBack();
        if (holders.All(holder => holder.IsBrief)) backdrop.Vanish(MomentSeconds);
        return true;
    }

    Holder Hold(bool isBrief)
    {
        var holder = new Holder(this, isBrief);
        holders.Add(holder);
        return holder;
    }

    void Release(Holder holder)
    {
        if (!holders.Remove(holder) || holders.Any(other => !other.IsBrief) || !navigation.Exists()) return;
        foreach (var backdrop in navigation.Object.Below<Backdrop>().Where(backdrop => backdrop.IsLeaving()).ToArray()) backdrop.Vanish();
    }

    sealed class Holder(BackdropKeeper keeper, bool isBrief) : IDisposable
    {
        public bool IsBrief => isBrief;

        public void Dispose() => keeper.Release(this);
    }
}
