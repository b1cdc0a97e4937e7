namespace Halvark.Ads;

/// <summary>Places of the game at which an advert may come. The game names its own.</summary>
public static class Placements
{
    /// <summary>For testers: no rule holds here.</summary>
    public const string AlwaysShow = "debug_always_show";
}
