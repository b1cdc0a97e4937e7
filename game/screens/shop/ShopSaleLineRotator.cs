using Engine;

namespace Tiles;

/// <summary>Strikes a text out from corner to corner.</summary>
public sealed class ShopSaleLineRotator : Component
{
    /// <summary>With soft edges, which a plain area has not.</summary>
    static readonly Sprite Dash = Sprite.Svg("art/parts/dash", 15, 6, new(3, 0, 3, 0));

    /// <summary>A label with a line over it, as wide as its text.</summary>
    public static SceneObject StrikeOut(Label label) => new("Old")
    {
        Box = { Size = default },
        Components = [label],
        Children =
        [
            new("Line")
            {
                Box = { Anchors = Anchors.FillMiddle, Size = new(8, 5) },
                Components = [new ShopSaleLineRotator(), new Image { Sprite = Dash, Color = Inks.Strike }],
            },
        ],
    };

    protected override void OnFrame(float delta)
    {
        // Flatter than the diagonal, so that the number can still be read.
        var size = Object.Parent!.Box.Rect.Size;
        Object.Degrees = new(0, 0, float.RadiansToDegrees(MathF.Atan2(size.Y * 0.35f, size.X)));
    }
}
