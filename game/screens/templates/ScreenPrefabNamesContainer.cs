namespace Tiles;

/// <summary>The names under which the templates of testers' screens are built in, by the name of the screen's class.</summary>
public sealed class ScreenPrefabNamesContainer(params (string TypeName, string PrefabName)[] configs)
{
    public string? Get(string typeName) => Array.Find(configs, config => config.TypeName == typeName).PrefabName;
}
