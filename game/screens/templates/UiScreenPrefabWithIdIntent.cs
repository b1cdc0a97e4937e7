namespace Tiles;

/// <summary>The intent of screens that come in several themes.</summary>
public abstract class UiScreenPrefabWithIdIntent
{
    public string? Id { get; set; }

    public string? AssetBundleId { get; set; }
}
