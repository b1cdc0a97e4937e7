using System.Globalization;
using Engine;
using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>Takes what testers type into the tabs.</summary>
public sealed class DebugInputProcessingHelper(DebugHelper debugHelper)
{
    /// <summary>What is no whole number is refused.</summary>
    public static void OnEndEditWithCallback(string textValue, Action<int> onApplyValue)
    {
        if (int.TryParse(textValue, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value)) onApplyValue(value);
        else Log.Error($"It's not possible to parse {textValue} to int.");
    }

    public void OnEndEditAndUpdateInventory(string inventoryItemId, string textValue) =>
        OnEndEditWithCallback(textValue, count => debugHelper.UpdateInventoryItemCount(inventoryItemId, count));

    /// <summary>A line that tells how many of an item the player has, and changes it.</summary>
    public InputField Count(string text, string inventoryItemId) =>
        Lines.Number(text, debugHelper.GetItemCount(inventoryItemId), entered => OnEndEditAndUpdateInventory(inventoryItemId, entered));
}
