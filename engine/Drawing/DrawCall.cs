using System.Numerics;

namespace Engine;

/// <summary>Neighbours in the drawing order that differ in nothing but their vertices.</summary>
sealed class DrawCall
{
    public int View { get; set; }

    public Shader Shader { get; set; } = null!;

    public Rect? Clip { get; set; }

    public CommonFade CommonFade { get; set; }

    public int FirstIndex { get; set; }

    public int IndexCount { get; set; }

    /// <summary>The shader's values that are the same for all its vertices, in the order of its fields.</summary>
    public List<Vector4> Values { get; } = [];

    public List<Spot?> Pictures { get; } = [];

    /// <summary>The visual's picture, if it has a texture of its own.</summary>
    public Spot? Large { get; set; }

    /// <summary>The same for the picture that travels with the vertices.</summary>
    public Spot? SecondLarge { get; set; }

    /// <summary>May draw what another one would.</summary>
    public bool Accepts(DrawCall other)
    {
        if (View != other.View || Shader != other.Shader || Clip != other.Clip || CommonFade != other.CommonFade || Large != other.Large || SecondLarge != other.SecondLarge) return false;
        for (var i = 0; i < Values.Count; i++)
        {
            if (Values[i] != other.Values[i] || Pictures[i] != other.Pictures[i]) return false;
        }

        return true;
    }

    /// <summary>Draws the same as another one. Pictures that are painted with the drawing may have changed.</summary>
    public bool IsSameAs(DrawCall other)
    {
        if (FirstIndex != other.FirstIndex || IndexCount != other.IndexCount || !Accepts(other)) return false;
        for (var i = 0; i < Pictures.Count; i++)
        {
            if (Pictures[i] is { IsStale: true }) return false;
        }

        return Large is not { IsStale: true } && SecondLarge is not { IsStale: true };
    }

    /// <summary>Which pictures have a texture of their own, one bit each: the shader is made for that.</summary>
    public int LargeOnes
    {
        get
        {
            var bits = (Large == null ? 0 : 1) | (SecondLarge == null ? 0 : 2);
            for (var i = 0; i < Pictures.Count; i++)
            {
                if (Pictures[i] is { IsLarge: true }) bits |= 4 << i;
            }

            return bits;
        }
    }

    public void Clear()
    {
        Values.Clear();
        Pictures.Clear();
        (Large, SecondLarge, IndexCount) = (null, null, 0);
    }
}
