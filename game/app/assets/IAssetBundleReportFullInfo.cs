/*
 * Adds to an asset build report a way to get its AssetInfo.
 */
using Halvark;

namespace Tiles;

public interface IAssetBundleReportFullInfo : IAssetBuildReport
{
    AssetInfo GetAssetInfo();
}
