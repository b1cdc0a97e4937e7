using System.Numerics;

namespace Engine;

/// <summary>Neighbours in the drawing order that differ in nothing but their vertices.</summary>
sealed class DrawCall
{
    public int View { get; set; }

    public Shader Shader { get; set; } = null!;

    public Rect? Clip { get; set; }

    public int FirstIndex { get; set; }

    public int IndexCount { get; set; }

    /// <summary>The shader's values that are the same for all its vertices, in the order of its fields.</summary>
    public List<Vector4> Values { get; } = [];

    public List<Spot?> Pictures { get; } = [];

    /// <summary>The pictures with a texture of their own: the visual's, and the one that travels with the vertices.</summary>
    public Spot? Large { get; set; }

    public Spot? SecondLarge { get; set; }

    /// <summary>Takes what another one would draw, if nothing keeps them apart.</summary>
    public bool Accepts(DrawCall other)
    {
        if (View != other.View || Shader != other.Shader || Clip != other.Clip) return false;
        if (Large != null && other.Large != null && Large != other.Large) return false;
        if (SecondLarge != null && other.SecondLarge != null && SecondLarge != other.SecondLarge) return false;
        for (var i = 0; i < Values.Count; i++)
        {
            if (Values[i] != other.Values[i] || Pictures[i] != other.Pictures[i]) return false;
        }

        Large ??= other.Large;
        SecondLarge ??= other.SecondLarge;
        return true;
    }

    public void Clear()
    {
        Values.Clear();
        Pictures.Clear();
        (Large, SecondLarge, IndexCount) = (null, null, 0);
    }
}
