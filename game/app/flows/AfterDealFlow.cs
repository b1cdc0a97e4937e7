using Engine;

namespace Tiles;

/// <summary>
/// Runs what comes between the deal and the player's first free move. Until it is over, neither the settings nor the
/// coins can be tapped.
/// </summary>
public sealed class AfterDealFlow(
    TileGamePresenter tileGamePresenter, IOverlayFlow[] flowSteps, GameProcess gameProcess, Blocks blocks, LiveOpsCreativesQueue liveOpsCreativesQueue) : IInitializable
{
    const string Reason = "after_deal_flow";

    readonly IOverlayFlow[] flowSteps = [.. flowSteps.OrderBy(step => step.Order)];

    /// <summary>Counts the games: the steps of a game that was left must not free the buttons of the next one.</summary>
    int game;

    public void Initialize()
    {
        tileGamePresenter.PostDealAdFinished += OnPostDealAdFinished;
        gameProcess.GameGenerated += _ =>
        {
            game++;
            SetBlocked(true);
        };
        gameProcess.GameStopped += _ =>
        {
            game++;
            SetBlocked(false);
        };
    }

    async Task OnPostDealAdFinished()
    {
        var dealt = game;
        await liveOpsCreativesQueue.TryShowCreative().OrGoOn();
        foreach (var step in flowSteps)
        {
            if (game != dealt) return;
            await step.DisplayFlow().OrGoOn();
        }

        if (game == dealt) SetBlocked(false);
    }

    void SetBlocked(bool isBlocked)
    {
        blocks.NavigationButtonBlocks.GetNavigationButtonBlock(NavigationButtonType.Settings)!.SetBlocked(Reason, isBlocked);
        blocks.CoinBalanceBarBlock.SetBlocked(Reason, isBlocked);
    }
}
