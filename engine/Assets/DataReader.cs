using System.Globalization;
using System.Numerics;
using System.Reflection;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// Reads the members of one entry of a bundle. A missing member gives the plain value of its kind; one of another kind
/// does too, and is logged.
/// </summary>
public sealed class DataReader
{
    /// <summary>A label would lay out a longer one for seconds.</summary>
    const int LongestText = 5000;

    readonly JObject data;
    readonly DataSource source;

    internal DataReader(JObject data, DataSource source) => (this.data, this.source) = (data, source);

    public bool Has(string member) => Value(member) != null;

    public string Text(string member) => Text(member, "");

    public string Text(string member, string otherwise)
    {
        if (Value(member) is not { } value) return otherwise;
        if (value is JValue { Value: string { Length: <= LongestText } text }) return text;
        Complain(member, $"a text of up to {LongestText} letters");
        return otherwise;
    }

    public float Number(string member) => Number(member, 0);

    public float Number(string member, float otherwise) => Read(member, otherwise, "a number", NumberOf);

    /// <summary>A whole number, kept between two others: there may be any in a bundle.</summary>
    public int Count(string member, int otherwise, int min, int max) => (int)Math.Clamp(Number(member, otherwise), min, max);

    public bool Flag(string member) => Flag(member, false);

    public bool Flag(string member, bool otherwise) => Read(member, otherwise, "true or false", value => value is JValue { Value: bool flag } ? flag : null);

    /// <summary>White unless it is given as "#RRGGBB" or "#RRGGBBAA".</summary>
    public Color Color(string member) => Color(member, Engine.Color.White);

    public Color Color(string member, Color otherwise) => Read(member, otherwise, "a colour", ColorOf);

    public Vector2 Point(string member) => Point(member, default);

    public Vector2 Point(string member, Vector2 otherwise) =>
        Read(member, otherwise, "a pair of numbers", value => Numbers(value) is [var x, var y] ? new Vector2(x, y) : null);

    /// <summary>One number for all sides, or left, bottom, right and top.</summary>
    public Edges Edges(string member) => Read(member, default, "a number or four", EdgesOf);

    /// <summary>By name, as "FillTop"; in the middle unless given.</summary>
    public Anchors Anchors(string member) => Read(member, Engine.Anchors.Center, "the name of anchors", value =>
        value is JValue { Value: string name } ? typeof(Anchors).GetField(name, BindingFlags.Public | BindingFlags.Static)?.GetValue(null) as Anchors? : null);

    public T Choice<T>(string member, T otherwise) where T : struct, Enum =>
        Read(member, otherwise, $"a known {typeof(T).Name}", value =>
            value is JValue { Value: string { Length: > 0 } name } && char.IsLetter(name[0]) && Enum.TryParse<T>(name, out var choice) ? choice : null);

    /// <summary>Written as {"0": "#FFFFFF", "1": "#000000"}.</summary>
    public Gradient? Gradient(string member) =>
        Keys(member, "colours by time", ColorOf) is { } keys ? new([.. keys.Select(key => new ColorKey(key.Time, key.Value))]) : null;

    /// <summary>Written as {"0": 1, "0.5": 0}.</summary>
    public Curve? Curve(string member) =>
        Keys(member, "numbers by time", NumberOf) is { } keys ? new([.. keys.Select(key => new CurveKey(key.Time, key.Value))]) : null;

    /// <summary>A picture of the same bundle.</summary>
    public Sprite? Sprite(string member) => Thing<Sprite>(member);

    public Sound? Sound(string member) => Thing<Sound>(member);

    public T? Record<T>(string member) where T : class => Thing<T>(member);

    /// <summary>A tree of the same bundle.</summary>
    public ITemplate<T>? Template<T>(string member) where T : Component => Thing<ITemplate<T>>(member);

    /// <summary>An object of the same tree by its id, or the component of this type on it.</summary>
    public T? Part<T>(string member) where T : class =>
        Named(member, $"the id of an object with a {typeof(T).Name}", id => source.Tree?.Part<T>(id));

    /// <summary>Something that another part of the tree offers.</summary>
    public Action? Handler(string member) =>
        source.Tree != null && Text(member) is { Length: > 0 } name ? source.Tree.Handler(source.Object!, name) : null;

    /// <summary>Lets buttons of the tree call a method of the component that is made now.</summary>
    public void Offer(string name, Action handler) => source.Tree?.Offer(source.Object!, name, handler);

    /// <summary>Reads each value of a list, as in List("icons", r.Sprite). Those that cannot be read are left out.</summary>
    public IReadOnlyList<T> List<T>(string member, Func<string, T?> read)
    {
        if (Value(member) is not { } value) return [];
        if (value is JArray list) return [.. Enumerable.Range(0, list.Count).Select(i => read($"{member}[{i}]")).OfType<T>()];
        Complain(member, "a list");
        return [];
    }

    /// <summary>The members of an inner object.</summary>
    public DataReader? Item(string member) => Value(member) switch
    {
        null => null,
        JObject inner => new(inner, source),
        _ => Complain(member, "an object"),
    };

    internal StateGraph? Graph(string member, DataTypes types) => Named(member, "a known animation", types.Graph);

    T? Thing<T>(string member) where T : class => Named(member, $"the name of a {typeof(T).Name} in the bundle", source.Bundle.Find<T>);

    T? Named<T>(string member, string kind, Func<string, T?> find) where T : class
    {
        if (Text(member) is not { Length: > 0 } name) return null;
        var found = find(name);
        if (found == null) Complain(member, kind);
        return found;
    }

    T Read<T>(string member, T otherwise, string kind, Func<JToken, T?> read) where T : struct
    {
        if (Value(member) is not { } value) return otherwise;
        if (read(value) is { } found) return found;
        Complain(member, kind);
        return otherwise;
    }

    /// <summary>Null also for a null in the data.</summary>
    JToken? Value(string member)
    {
        // "icons[2]" is a value of the list that is being read.
        var value = member.EndsWith(']') ? data.SelectToken(member) : data[member];
        return value?.Type == JTokenType.Null ? null : value;
    }

    List<(float Time, T Value)>? Keys<T>(string member, string kind, Func<JToken, T?> read) where T : struct
    {
        if (Value(member) is not { } value) return null;
        var keys = new List<(float Time, T Value)>();
        foreach (var (text, at) in value as JObject ?? [])
        {
            if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var time) && float.IsFinite(time) && read(at!) is { } found)
                keys.Add((time, found));
        }

        if (keys.Count == 0) Complain(member, kind);
        return keys.Count == 0 ? null : [.. keys.OrderBy(key => key.Time).DistinctBy(key => key.Time)];
    }

    DataReader? Complain(string member, string kind)
    {
        source.Bundle.Complain($"'{member}' of {source.Place} is not {kind}.");
        return null;
    }

    static float? NumberOf(JToken value) =>
        value is JValue { Value: long or double } number && (float)number is var found && float.IsFinite(found) ? found : null;

    static Color? ColorOf(JToken value) => value is JValue { Value: string text } && Engine.Color.TryParse(text, out var color) ? color : null;

    static Edges? EdgesOf(JToken value)
    {
        if (NumberOf(value) is { } all) return new(all);
        return Numbers(value) is [var left, var bottom, var right, var top] ? new(left, bottom, right, top) : null;
    }

    static float[]? Numbers(JToken value)
    {
        if (value is not JArray { Count: <= 4 } list) return null;
        var numbers = new float[list.Count];
        for (var i = 0; i < numbers.Length; i++)
        {
            if (NumberOf(list[i]) is not { } number) return null;
            numbers[i] = number;
        }

        return numbers;
    }
}
