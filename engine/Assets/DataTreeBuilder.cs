/*
 * Turns the JSON of one tree into scene objects, in passes that share the same lists. The walk
 * over the objects fills ids and parts; then each part is made, and its maker may call back
 * through DataReader into Part, Offer and Handler; last, components are attached and handler links
 * get their targets. Broken structure throws and ends the build, while a bad plain value is logged
 * by the reader and falls back. The lists are not emptied, so each Build needs a new builder, as
 * DataTree gives it.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// Builds one tree: first the objects, then their components, which may name objects and handlers anywhere in the tree.
/// </summary>
sealed class DataTreeBuilder(Bundle bundle, DataTypes types, string name)
{
    const int MostParts = 5000;
    const int DeepestTree = 64;
    const int LongestChain = 64;

    readonly List<DataPart> parts = [];
    readonly Dictionary<string, SceneObject> ids = [];
    readonly Dictionary<(SceneObject, string), Action> offered = [];
    readonly List<HandlerLink> links = [];
    int objects;
    int chain;

    public SceneObject Build(JObject data)
    {
        var root = Make(data, 1);
        if (root.Name == "") root.Name = name;
        foreach (var part in parts) Make(part);
        // Attached only when all are made, in the order of the data, though Part may have made
        // some before their turn.
        foreach (var part in parts) part.Owner.Add(part.Made!);
        foreach (var link in links) link.Target = Offered(link) ?? throw new InvalidDataException($"Nothing offers '{link.Name}'.");
        return root;
    }

    /// <summary>An object by its id, or the component of this type on it.</summary>
    public T? Part<T>(string id) where T : class
    {
        if (!ids.TryGetValue(id, out var owner)) return null;
        if (owner is T asked) return asked;
        // The registered type is compared, so a component that is not made yet is found too. The
        // first match in the data wins.
        return parts.Find(part => part.Owner == owner && part.Type.IsAssignableTo(typeof(T))) is { } found ? Make(found) as T : null;
    }

    public void Offer(SceneObject owner, string name, Action handler) => offered[(owner, name)] = handler;

    /// <summary>Who offers it may be made later, so it is looked up at the end.</summary>
    public Action Handler(SceneObject asking, string name)
    {
        var link = new HandlerLink(asking, name);
        links.Add(link);
        return link.Call;
    }

    SceneObject Make(JObject data, int depth)
    {
        // The root has depth 1, so 64 levels pass and the 65th throws.
        if (depth > DeepestTree) throw new InvalidDataException($"It is more than {DeepestTree} objects deep.");
        if (data.ContainsKey("type")) return MakeWhole(data);
        var made = new SceneObject();
        Count(++objects);
        var reader = new DataReader(data, new(bundle, $"an object of '{name}'"));
        made.Name = reader.Text("name");
        made.Active = reader.Flag("active", true);
        made.Position = new(reader.Point("position"), reader.Number("z"));
        made.Scale = new(reader.Point("scale", Vector2.One), 1);
        made.Degrees = new(0, 0, reader.Number("turn"));
        if (reader.Item("box") is { } box) Fill(made.Box, box);
        if (reader.Text("id") is { Length: > 0 } id && !ids.TryAdd(id, made)) throw new InvalidDataException($"Two objects have the id '{id}'.");
        foreach (var component in Items(data, "components"))
        {
            // An unknown type throws here, before any of the listed components is made.
            parts.Add(new(made, component, types.TypeOf(component)));
            Count(objects);
        }

        foreach (var child in Items(data, "children")) made.Add(Make(child, depth + 1));
        return made;
    }

    /// <summary>An object that the game makes with all that belongs to it.</summary>
    SceneObject MakeWhole(JObject data)
    {
        Count(++objects);
        // This source carries no tree, so the maker can reach no parts or handlers of it. An id or
        // children beside the type are not read here.
        return types.Make(data, new(bundle, $"{data["type"]} in '{name}'")) as SceneObject ?? throw new InvalidDataException($"'{data["type"]}' is no object.");
    }

    /// <summary>
    /// Runs as the tree grows, so a huge one stops early: 3000 objects with 2000 components pass,
    /// one more throws.
    /// </summary>
    void Count(int objects)
    {
        if (objects + parts.Count > MostParts) throw new InvalidDataException($"It has more than {MostParts} objects and components.");
    }

    static void Fill(Box box, DataReader data)
    {
        box.Anchors = data.Anchors("anchors");
        // The fallbacks are read from the box after its anchors are set, so giving only one of
        // these members leaves the others as they are.
        box.AnchorMin = data.Point("anchorMin", box.AnchorMin);
        box.AnchorMax = data.Point("anchorMax", box.AnchorMax);
        box.Pivot = data.Point("pivot", box.Pivot);
        box.Position = data.Point("position");
        box.Size = data.Point("size");
    }

    /// <summary>One that another part asks for is made before its turn.</summary>
    Component Make(DataPart part)
    {
        if (part.Made != null) return part.Made;
        // If A asks for B and B for A, A is still being made and this throws. The chain also
        // limits nesting without a circle, to 64 makers inside each other.
        if (part.IsBeingMade || ++chain > LongestChain) throw new InvalidDataException($"'{part.Data["type"]}' needs itself.");
        part.IsBeingMade = true;
        var made = types.Make(part.Data, new(bundle, $"{part.Data["type"]} in '{name}'", this, part.Owner));
        part.Made = made as Component ?? throw new InvalidDataException($"'{part.Data["type"]}' is no component.");
        // Only a literal false disables; a missing member, 0 or "false" leaves it enabled.
        part.Made.Enabled = part.Data["enabled"] is not JValue { Value: false };
        chain--;
        return part.Made;
    }

    /// <summary>"popup.OnClose" is offered by the object with the id "popup", "OnClose" by the nearest object from the asking one upwards.</summary>
    Action? Offered(HandlerLink link)
    {
        // Exactly one dot selects this way, and an unknown id does not fall back to the walk
        // upwards. "a.b.c" has three pieces and is looked up whole below.
        if (link.Name.Split('.') is [var id, var name]) return ids.TryGetValue(id, out var owner) ? offered.GetValueOrDefault((owner, name)) : null;
        for (var o = link.Asking; o != null; o = o.Parent)
        {
            if (offered.TryGetValue((o, link.Name), out var handler)) return handler;
        }

        return null;
    }

    /// <summary>
    /// A missing member is an empty list, but a null written in the data is a JValue and throws.
    /// </summary>
    static IEnumerable<JObject> Items(JObject data, string member) => data[member] switch
    {
        null => [],
        JArray items => items.Select(item => item as JObject ?? throw new InvalidDataException($"'{member}' holds something else than objects.")),
        _ => throw new InvalidDataException($"'{member}' is no list."),
    };

    sealed class DataPart(SceneObject owner, JObject data, Type type)
    {
        public SceneObject Owner => owner;

        public JObject Data => data;

        public Type Type => type;

        public Component? Made { get; set; }

        public bool IsBeingMade { get; set; }
    }

    sealed class HandlerLink(SceneObject asking, string name)
    {
        public SceneObject Asking => asking;

        public string Name => name;

        public Action? Target { get; set; }

        /// <summary>
        /// Does nothing until Build has set the target, so a maker may already pass it on.
        /// </summary>
        public void Call() => Target?.Invoke();
    }
}
