using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// The types that downloaded trees and records may be made of, by the names they have there. Nothing else is ever made:
/// no name in a bundle leads to code that does not stand here.
/// </summary>
public sealed class DataTypes
{
    readonly Dictionary<string, (Type Type, Func<DataReader, object> Make)> makers = [];
    readonly Dictionary<string, StateGraph> graphs = [];

    internal DataTypes() => EngineTypes.AddTo(this);

    /// <summary>A component for trees, a whole object for them, or a record. It replaces the one that had its name.</summary>
    public void Add<T>(string name, Func<DataReader, T> make) where T : class => makers[name] = (typeof(T), make);

    /// <summary>What animators in trees may name.</summary>
    public void Add(string name, StateGraph graph) => graphs[name] = graph;

    internal StateGraph? Graph(string name) => graphs.GetValueOrDefault(name);

    /// <summary>The type that an entry will become. An unknown one throws: without it a popup might lack its close button.</summary>
    internal Type TypeOf(JObject data) => Maker(data).Type;

    internal object Make(JObject data, DataSource source) => Maker(data).Make(new(data, source));

    (Type Type, Func<DataReader, object> Make) Maker(JObject data)
    {
        var name = data["type"] is JValue { Value: string text } ? text : "";
        return makers.TryGetValue(name, out var maker) ? maker : throw new InvalidDataException($"There is no type '{name}'.");
    }
}
