namespace Tiles;

public sealed record LiveOpsEventConfirmationScreenIntent(string Id) : LiveOpsEventIntent(Id)
{
    /// <summary>How much would be lost.</summary>
    public string Param0 { get; init; } = "";

    public required string AdPlacementForRevive { get; init; }

    /// <summary>The player gives up all the same.</summary>
    public required Action OnPopupClose { get; init; }

    public required Action OnReviveFinish { get; init; }
}
