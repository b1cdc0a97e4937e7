namespace Tiles;

/// <summary>The most that a prize of an event gives.</summary>
public sealed class LiveOpsRewardsClamper : IRewardsClamper
{
    public const int MaxCoinsAllowed = 999;
    public const int MaxPowerUpsAllowed = 99;

    public void ClampRewards(RewardResultData rewardResult)
    {
        foreach (var item in rewardResult.Items) item.Count = Math.Clamp(item.Count, 0, item.Id == InventoryItemIds.Coins ? MaxCoinsAllowed : MaxPowerUpsAllowed);
    }
}
