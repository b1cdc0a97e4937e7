using Engine;

namespace Tiles;

/// <summary>How the kinds of events look.</summary>
static class EventLook
{
    static readonly Sprite GoldTile = Sprite.Svg("art/icons/goldtile", 160, 160);
    static readonly Sprite Train = Sprite.Svg("art/icons/train", 160, 160);

    public static Sprite Icon(string eventType) => eventType == LiveOpsEventTypes.GoldenTileEventTypeKey ? GoldTile : Train;

    /// <summary>The text of this event for a place, such as its title.</summary>
    public static string Term(string eventType, string place) => $"events/{eventType}/{place}";

    public static Sprite Prize(string? rewardType) =>
        rewardType == RewardTypes.Chest ? Art.Chest : Art.Item(InventoryHelper.RewardTypeToInventoryId(rewardType));
}
