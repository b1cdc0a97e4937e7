namespace Tiles;

/// <summary>The storm comes first: what it strikes need not be transformed.</summary>
public static class BoosterPriorityProvider
{
    public static int GetPriorityForBoosterType(string type) => type == BoosterConstants.BoosterDestruction ? 0 : 1;
}
