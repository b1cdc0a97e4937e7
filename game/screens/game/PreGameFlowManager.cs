namespace Tiles;

/// <summary>Runs what comes before and after the deal.</summary>
public sealed class PreGameFlowManager(IPreGameOverlayFlow preGameOverlayFlow)
{
    public Task RunBeforeDeal() => preGameOverlayFlow.WillShowBeforeDeal() ? preGameOverlayFlow.ShowBeforeDeal() : Task.CompletedTask;

    public Task RunAfterDeal() => preGameOverlayFlow.ShowAfterDeal();
}
