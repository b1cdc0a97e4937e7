using Engine;

namespace Tiles;

/// <summary>Built-in templates by the type of event, for events that bring none of their own.</summary>
public sealed class KeyValuePrefabContainer<TValue>(params (string Key, ITemplate<TValue> Value)[] keyValuePrefabConfigs) where TValue : Component
{
    public ITemplate<TValue>? GetPrefab(string eventType) => Array.Find(keyValuePrefabConfigs, config => config.Key == eventType).Value;
}
