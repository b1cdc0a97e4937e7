namespace Tiles;

/// <summary>What the player is shown around the deal.</summary>
public interface IPreGameOverlayFlow
{
    bool WillShowBeforeDeal();
    Task ShowBeforeDeal();
    Task ShowAfterDeal();
}
