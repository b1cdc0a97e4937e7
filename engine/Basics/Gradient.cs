namespace Engine;

/// <summary>Colours along a line, mixed between the keys. Outside them the end colours hold.</summary>
public sealed class Gradient(params ColorKey[] keys)
{
    public IReadOnlyList<ColorKey> Keys => keys;

    public Color At(float time)
    {
        if (keys.Length == 0) return Color.White;
        if (time <= keys[0].Time) return keys[0].Color;
        if (time >= keys[^1].Time) return keys[^1].Color;

        var next = 1;
        while (keys[next].Time <= time) next++;
        var a = keys[next - 1];
        var b = keys[next];
        return Color.Mix(a.Color, b.Color, (time - a.Time) / (b.Time - a.Time));
    }
}
