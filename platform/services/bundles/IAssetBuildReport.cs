namespace Halvark;

/// <summary>Something made for a bundle that can tell whether it is complete.</summary>
public interface IAssetBuildReport
{
    object AssetInfo();

    bool IsValid();
}
