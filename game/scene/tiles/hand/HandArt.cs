using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The pictures of the hand bar. The right end is the left one turned by half a circle about the middle of its slot.</summary>
static class HandArt
{
    public static readonly Vector2 SlotSize = new(138, 190);
    public static readonly Vector2 CapSize = new(44, 190);
    public static readonly Vector2 GlowSize = new(138, 230);
    public static readonly Vector2 GlowCapSize = new(64, 230);
    public static readonly Vector2 CapPivot = new(1 + SlotSize.X / 2 / CapSize.X, 0.5f);
    public static readonly Vector2 GlowCapPivot = new(1 + SlotSize.X / 2 / GlowCapSize.X, 0.5f);

    /// <summary>Of the whole bar, which is as long as its slots and both caps.</summary>
    public static readonly Sprite Shadow = Sprite.Svg("art/parts/hand-shadow", 240, 260, new(100));

    /// <summary>So much is the shadow's picture larger than the bar, all round.</summary>
    public const float ShadowMargin = 35;

    public static readonly Sprite Slot = Picture("hand-slot", SlotSize);
    public static readonly Sprite SlotCap = Picture("hand-cap", CapSize);
    public static readonly Sprite Glow = Picture("hand-glow", GlowSize);
    public static readonly Sprite SlotGlowCap = Picture("hand-glow-cap", GlowCapSize);

    static Sprite Picture(string name, Vector2 size) => Sprite.Svg($"art/parts/{name}", size.X, size.Y);
}
