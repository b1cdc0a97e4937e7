/*
 * Tells listeners for which placement a full-screen advert is coming up.
 */
namespace Halvark.Ads;

public sealed record AdWillBeShownEventArgs(string Placement);
