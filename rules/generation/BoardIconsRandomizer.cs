/*
 * Keeps the buffer that dealing and shuffling share. A subclass fills it, may exclude icons, draws
 * once per tile and finally checks that nothing is left. Counts that do not fit are logged and
 * empty the buffer, so no leftovers reach the next deal.
 */
using Engine;

namespace Tiles;

/// <summary>Deals icons out of a buffer that holds as many of each as the layout says.</summary>
public abstract class BoardIconsRandomizer(IRandomNumberProvider randomNumberProvider)
{
    const string ErrorMessage = "There is an error generating level instance. ";

    readonly List<TileIcon> iconBuffer = [];

    protected IRandomNumberProvider RandomNumberProvider { get; } = randomNumberProvider;

    protected void FillIconBuffer(IEnumerable<TileIcon> tileIcons)
    {
        iconBuffer.Clear();
        foreach (var icon in tileIcons)
        {
            // Copied, because drawing counts the entries down and would otherwise change the
            // caller's icons.
            if (icon.Id != TileIcon.None) iconBuffer.Add(new(icon.Id, icon.Count));
        }
    }

    protected void ExcludeFromIconBuffer(int iconId, int count)
    {
        var index = iconBuffer.FindLastIndex(icon => icon.Id == iconId);
        if (index < 0) return;
        iconBuffer[index].Count -= count;
        // Entries at zero must go, or a later draw could pick one and fail.
        if (iconBuffer[index].Count < 1) iconBuffer.RemoveAt(index);
    }

    /// <summary>Fails when the counts of the layout do not fit its positions.</summary>
    protected bool TryDrawIcon(char tileType, out int iconId)
    {
        iconId = TileIcon.None;
        // Tiles that carry no icon succeed with None and use up neither an icon nor a random
        // number.
        if (!TileType.IsTileIconSupported(tileType)) return true;
        if (iconBuffer.Count == 0) return Fail("There are positions left and no tile icons to fill them.");

        // Picks among the kinds of icon, not among single icons: with 9 of one and 3 of another,
        // each has a chance of one half until one runs out.
        var index = RandomNumberProvider.Next(iconBuffer.Count);
        var icon = iconBuffer[index];
        if (icon.Count < 1) return Fail($"Tile icon {icon.Id} has count of {icon.Count}. Count must be positive!");

        iconId = icon.Id;
        if (--icon.Count == 0) iconBuffer.RemoveAt(index);
        return true;
    }

    protected void CheckIconBufferIsUsedUp()
    {
        if (iconBuffer.Count == 0) return;
        Log.Error($"{ErrorMessage}There are still {iconBuffer.Count} tile icons left and no positions to fill.");
        iconBuffer.Clear();
    }

    bool Fail(string reason)
    {
        Log.Exception(new InvalidDataException(ErrorMessage + reason));
        iconBuffer.Clear();
        return false;
    }
}
