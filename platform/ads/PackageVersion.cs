namespace Halvark.Ads;

/// <summary>Of all that belongs to the adverts. The log and the testers go by it.</summary>
static class PackageVersion
{
    public const string Version = "5.7.0-rc.6";
}
