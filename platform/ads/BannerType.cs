namespace Halvark;

public enum BannerType
{
    Banner = 1,
    BigBanner = 2,
}
