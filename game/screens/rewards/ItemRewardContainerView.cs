using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The prizes of a reward, side by side or in two rows.</summary>
public sealed class ItemRewardContainerView : Component
{
    const float Pitch = 324;
    const float RowHeight = 400;

    /// <summary>Where they come from.</summary>
    static readonly Vector3 Bag = new(0, -260, 0);

    /// <summary>Its middle is the middle of the lower edge.</summary>
    public static readonly Template<ItemRewardContainerView> Template = new(view => new("Items") { Box = { Size = default }, Components = [view] });

    ItemRewardView[] rewardViews = [];

    public ItemRewardView? Coins => Array.Find(rewardViews, view => view.InventoryItem == InventoryItemIds.Coins);

    public void SetReward(RewardResultData rewardResult)
    {
        rewardViews = [.. rewardResult.Items.Where(item => item.Count > 0).Select(Show)];
        var count = rewardViews.Length;
        var scale = count switch { <= 3 => 1, 4 => 0.76f, _ => 0.66f };
        var columns = count > 4 ? (count + 1) / 2 : count;
        for (var i = 0; i < count; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            var inRow = Math.Min(columns, count - row * columns);
            var rowsBelow = (count - 1) / columns - row;
            rewardViews[i].Object.Scale = new(scale);
            rewardViews[i].Object.Position = new(
                (column - (inRow - 1) / 2f) * Pitch * scale, (rowsBelow * RowHeight + Art.Pocket.Size.Y / 2) * scale, 0);
        }
    }

    public void PlayShowAnimation()
    {
        for (var i = 0; i < rewardViews.Length; i++) rewardViews[i].MoveToTopSlot(i, Bag);
    }

    /// <summary>All sink back but the coins, which leave by air.</summary>
    public void PlayHideAnimation()
    {
        var index = 0;
        foreach (var view in rewardViews.Where(view => view != Coins)) view.MoveToBottomSlot(index++, Bag);
    }

    /// <summary>Power-ups fly to their buttons. What has none there sinks back.</summary>
    /// <param name="areGiven">The player has them already.</param>
    /// <param name="slotsCamera">Sees the buttons; null when the prizes lie in the same scene.</param>
    public Task MoveItemsToSlots(
        PowerUpViewsContainer viewsContainer, IInventory playerInventory, RewardResultData rewardResult, bool areGiven = false, Camera? slotsCamera = null)
    {
        var (moves, sinking) = (new List<Task>(), 0);
        foreach (var item in rewardResult.Items)
        {
            if (Array.Find(rewardViews, view => view.InventoryItem == item.Id) is not { } view || view == Coins) continue;
            if (viewsContainer.GetPowerUpTransform(item.Id!) is { } slot)
                moves.Add(view.MoveToPowerupSlot(PlaceOf(slot), playerInventory.GetItemCount(item.Id!) + (areGiven ? 0 : item.Count), moves.Count));
            else
                view.MoveToBottomSlot(sinking++, Bag);
        }

        return Task.WhenAll(moves);

        Vector3 PlaceOf(SceneObject slot)
        {
            var place = slot.WorldPosition + new Vector3(0, 12, 0);
            return slotsCamera == null ? place : new(slotsCamera.ToScreen(place), 0);
        }
    }

    ItemRewardView Show(ItemData item)
    {
        var view = ItemRewardView.Template.Create();
        view.SetReward(item);
        Object.Add(view.Object);
        return view;
    }
}
