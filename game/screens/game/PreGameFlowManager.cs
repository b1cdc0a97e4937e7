namespace Tiles;

/// <summary>Runs what comes before and after the deal.</summary>
public sealed class PreGameFlowManager(IPreGameOverlayFlow preGameOverlayFlow, ITransitionsView transitionsView)
{
    /// <summary>However quick the player is: nothing is dealt behind the transition.</summary>
    public async Task RunBeforeDeal()
    {
        if (!preGameOverlayFlow.WillShowBeforeDeal()) return;
        var showing = preGameOverlayFlow.ShowBeforeDeal();
        await transitionsView.WaitForEndPoint();
        await showing;
    }

    public Task RunAfterDeal() => preGameOverlayFlow.ShowAfterDeal();
}
