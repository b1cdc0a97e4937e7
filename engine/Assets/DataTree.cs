using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>A tree of objects as a bundle describes it.</summary>
sealed class DataTree(Bundle bundle, DataTypes types, string name, JObject data)
{
    public SceneObject Build() => new DataTreeBuilder(bundle, types, name).Build(data);
}
