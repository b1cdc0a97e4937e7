using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// A downloaded package of trees, records, pictures, texts and sounds. Each is read when it is first asked for. What
/// cannot be used is logged and counts as missing.
/// </summary>
public sealed class Bundle
{
    const int MostText = 4 << 20;
    const int MostMedia = 32 << 20;
    const int DeepestJson = 200;
    const int LongestChain = 16;
    const int MostComplaints = 20;

    readonly PackedFile file;
    readonly DataTypes types;
    readonly Action<Bundle> closed;
    readonly Dictionary<string, object?> things = [];
    readonly HashSet<string> reading = [];
    readonly HashSet<string> complaints = [];
    readonly Lazy<JObject> pictures;
    bool isClosed;

    internal Bundle(string name, PackedFile file, DataTypes types, Action<Bundle> closed)
    {
        (Name, this.file, this.types, this.closed) = (name, file, types, closed);
        pictures = new(() => file.Has("pictures") ? Json("pictures") : []);
    }

    public string Name { get; }

    /// <summary>T is Sprite, Sound, string, a record's type, or ITemplate of a component on the root of a tree.</summary>
    public T? Find<T>(string name) where T : class
    {
        var path = $"{FolderOf(typeof(T))}/{name}";
        if (isClosed || !file.Has(path)) return null;

        // One tree may serve as the template of several of its components.
        var key = TemplateOf(typeof(T)) is { } component ? $"{path}/{component}" : path;
        if (!things.TryGetValue(key, out var thing)) things[key] = thing = TryRead(typeof(T), path, name, key);
        return thing as T;
    }

    /// <summary>The same, with its pictures painted beside the frames, so that it appears without a hitch.</summary>
    public async Task<T?> Load<T>(string name) where T : class
    {
        var found = Find<T>(name);
        if (found != null) await Task.WhenAll(Asset.ArtOf(found).Select(Ambient.Get<Renderer>().Prepare));
        return found;
    }

    public IReadOnlyList<T> All<T>() where T : class
    {
        var folder = FolderOf(typeof(T)) + "/";
        return [.. file.Paths.Where(path => path.StartsWith(folder, StringComparison.Ordinal)).Select(path => Find<T>(path[folder.Length..])).OfType<T>()];
    }

    /// <summary>
    /// Nothing more is found in it. What it gave out still works where it is shown; unless the objects are kept, pictures
    /// that were painted ahead for them are dropped.
    /// </summary>
    public void Close(bool keepObjects)
    {
        if (isClosed) return;
        isClosed = true;
        if (!keepObjects)
        {
            foreach (var sprite in things.Values.OfType<Sprite>()) Ambient.Get<Renderer>().Pictures.Forget(sprite);
        }

        things.Clear();
        closed(this);
    }

    /// <summary>Tells of a bad value that was left out. Each is told once, and not without end.</summary>
    internal void Complain(string text)
    {
        if (complaints.Count < MostComplaints && complaints.Add(text)) Log.Error($"Bundle '{Name}': {text}");
    }

    object? TryRead(Type type, string path, string name, string key)
    {
        // Things name each other, perhaps in a circle.
        if (reading.Count == LongestChain || !reading.Add(key)) throw new InvalidDataException($"'{name}' leads back to itself.");
        try
        {
            return Read(type, path, name);
        }
        catch (Exception e)
        {
            // Whatever a download makes go wrong, the game goes on without it.
            Log.Error($"Bundle '{Name}': '{name}' cannot be used: {e.Message}");
            return null;
        }
        finally
        {
            reading.Remove(key);
        }
    }

    object? Read(Type type, string path, string name)
    {
        if (type == typeof(string)) return Encoding.UTF8.GetString(file.Read(path, MostText));
        if (type == typeof(Sound)) return new Sound(name, () => file.Read(path, MostMedia));
        if (type == typeof(Sprite)) return ReadSprite(path, name);
        return TemplateOf(type) is { } component ? ReadTemplate(component, path, name) : types.Make(Json(path), new(this, $"'{name}'"));
    }

    Sprite ReadSprite(string path, string name)
    {
        byte[] Art() => file.Read(path, MostMedia);
        var size = Texture.SizeOf(Art()) ?? throw new InvalidDataException("It is no picture, or too large.");
        var border = pictures.Value[name] is JObject about ? new DataReader(about, new(this, $"'{name}'")).Edges("border") : default;
        return Sprite.Packed(name, Art, new(size.X, size.Y), border);
    }

    /// <summary>The tree is built once at once, so that one that is no good is found out before anyone shows it.</summary>
    object? ReadTemplate(Type component, string path, string name)
    {
        var tree = new DataTree(this, types, name, Json(path));
        if (tree.Build().Components.FirstOrDefault(component.IsInstanceOfType) is { } sample)
            return Activator.CreateInstance(typeof(DataTemplate<>).MakeGenericType(component), tree, sample);
        Complain($"'{name}' has no {component.Name} on its root.");
        return null;
    }

    JObject Json(string path)
    {
        using var text = new StreamReader(new MemoryStream(file.Read(path, MostText)));
        using var reader = new JsonTextReader(text) { MaxDepth = DeepestJson, DateParseHandling = DateParseHandling.None };
        return JObject.Load(reader);
    }

    static Type? TemplateOf(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ITemplate<>) ? type.GetGenericArguments()[0] : null;

    static string FolderOf(Type type)
    {
        if (type == typeof(string)) return "texts";
        if (type == typeof(Sound)) return "sounds";
        if (type == typeof(Sprite)) return "pictures";
        return TemplateOf(type) != null ? "trees" : "records";
    }
}
