/*
 * Tells the ordinary banner from the bigger one for tablets.
 */
namespace Halvark.Ads;

public enum BannerType
{
    Banner = 1,

    /// <summary>On tablets.</summary>
    BigBanner = 2,
}
