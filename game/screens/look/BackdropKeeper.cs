using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>
/// Lets the dimming behind a popup stay until the next one stands, so that what lies behind does not flash up between
/// them: <c>using var dimming = BackdropKeeper.Hold(navigation)</c>. It ends with the block, whatever came between.
/// </summary>
public sealed class BackdropKeeper(TileGameNavigation navigation)
{
    int holders;

    public static IDisposable? Hold(INavigation navigation) => (navigation as TileGameNavigation)?.Backdrops.Hold();

    /// <summary>What a new popup can go on with.</summary>
    internal Backdrop? FindLeaving() => navigation.Object.Below<Backdrop>().FirstOrDefault(backdrop => backdrop.IsLeaving());

    /// <summary>False when no popup is about to follow.</summary>
    internal bool TryKeep(Backdrop backdrop, int order)
    {
        if (holders == 0) return false;
        backdrop.Object.MoveUnder(navigation.Object, keepWorld: true);
        backdrop.Object.GetOrAdd<Canvas>().Order = order;
        return true;
    }

    Holder Hold()
    {
        holders++;
        return new(this);
    }

    void Release()
    {
        if (--holders > 0 || !navigation.Exists()) return;
        foreach (var backdrop in navigation.Object.Below<Backdrop>().Where(backdrop => backdrop.IsLeaving()).ToArray()) backdrop.Vanish();
    }

    sealed class Holder(BackdropKeeper keeper) : IDisposable
    {
        bool isReleased;

        public void Dispose()
        {
            if (isReleased) return;
            isReleased = true;
            keeper.Release();
        }
    }
}
