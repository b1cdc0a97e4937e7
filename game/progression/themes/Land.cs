using Engine;

namespace Tiles;

/// <summary>The sheets of cut paper that a place lies on.</summary>
/// <param name="Sheet">White, to be tinted.</param>
/// <param name="Colors">From the place's lower end to its upper one.</param>
public sealed record Land(Sprite Sheet, params Color[] Colors)
{
    public static readonly Sprite Slope = Band("slope");
    public static readonly Sprite Terrace = Band("terrace");
    public static readonly Sprite Wave = Band("wave");

    public static readonly Land Meadow = Of(Slope, "#D9E08A", "#9CCF74");

    public static Land Of(Sprite band, params string[] colors) => new(band, [.. colors.Select(Color.Parse)]);

    /// <summary>0 at the lower end, 1 at the upper one.</summary>
    public Color At(float part)
    {
        var place = Math.Clamp(part, 0, 1) * (Colors.Length - 1);
        var below = Math.Min((int)place, Math.Max(0, Colors.Length - 2));
        return Color.Mix(Colors[below], Colors[Math.Min(below + 1, Colors.Length - 1)], place - below);
    }

    /// <summary>By the names that downloaded places use.</summary>
    public static Sprite BandOf(string name) => name switch
    {
        "terrace" => Terrace,
        "wave" => Wave,
        _ => Slope,
    };

    static Sprite Band(string name) => Sprite.Svg($"art/scenery/band-{name}", 1240, 594);
}
