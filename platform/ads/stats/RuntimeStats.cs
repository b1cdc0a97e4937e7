namespace Halvark.Ads;

/// <summary>Counts of one format in this run.</summary>
public sealed class RuntimeStats
{
    public int RequestCount { get; set; }

    /// <summary>The game asked for an advert, whatever came of it.</summary>
    public int OpportunityCount { get; set; }

    /// <summary>The rules allowed one.</summary>
    public int ShowCount { get; set; }
}
