namespace Tiles;

/// <summary>Where the templates of screens are found that are loaded on demand, by the name of the screen's class.</summary>
public sealed class ScreenPrefabAddressContainer(params (string TypeName, AssetReference AssetReference)[] configs)
{
    public AssetReference? Get(string typeName) => Array.Find(configs, config => config.TypeName == typeName).AssetReference;
}
