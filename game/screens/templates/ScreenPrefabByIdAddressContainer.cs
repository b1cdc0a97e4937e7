namespace Tiles;

/// <summary>The same for screens of which each theme has its own.</summary>
public sealed class ScreenPrefabByIdAddressContainer(params (string Id, string TypeName, AssetReference AssetReference)[] configs)
{
    public AssetReference? Get(string id, string typeName) =>
        id == "" ? null : Array.Find(configs, config => config.Id == id && config.TypeName == typeName).AssetReference;
}
