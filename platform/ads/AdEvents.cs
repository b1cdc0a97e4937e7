namespace Halvark.Ads;

/// <summary>Who hears of the adverts of one format. Each message names the ad unit it is about.</summary>
public sealed class AdEvents
{
    public Action<AdInfo>? Loaded { get; set; }

    public Action<ErrorInfo>? FailedToLoad { get; set; }

    /// <summary>A loaded advert is no longer valid; with the id of its unit.</summary>
    public Action<string>? Expired { get; set; }

    /// <summary>The impression counts, with its revenue.</summary>
    public Action<AdInfo>? Shown { get; set; }

    public Action<AdInfo>? Clicked { get; set; }

    public Action<AdInfo>? Hidden { get; set; }

    public Action<ErrorInfo>? FailedToDisplay { get; set; }
}
