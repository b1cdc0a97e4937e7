namespace Halvark.Ads;

/// <param name="Placement">None for a banner.</param>
public sealed record AdWasShownEventArgs(string? Placement, IReadOnlyList<AdInfo> Ads);
