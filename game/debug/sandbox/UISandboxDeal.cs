namespace Tiles;

/// <summary>Neither boosters nor lessons come over the buttons of the sandbox.</summary>
sealed class UISandboxDeal : IPreGameOverlayFlow
{
    public bool WillShowBeforeDeal() => false;

    public Task ShowBeforeDeal() => Task.CompletedTask;

    public Task ShowAfterDeal() => Task.CompletedTask;
}
