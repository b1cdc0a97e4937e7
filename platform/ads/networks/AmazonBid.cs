namespace Halvark.Ads;

/// <summary>An answer or an error, to be handed on to the mediation as it is.</summary>
public sealed record AmazonBid(object? Response, object? Error);
