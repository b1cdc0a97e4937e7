namespace Tiles;

public sealed class AdVisualsHelper(ITileGameAdManager adManager)
{
    /// <summary>Whether a way through the game leads through an ad.</summary>
    public bool GetIsAdVisuals(string placementAdKey) => adManager.IsPlacement(placementAdKey);
}
