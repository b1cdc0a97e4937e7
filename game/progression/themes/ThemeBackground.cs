using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Shows the land of one chapter.</summary>
public sealed class ThemeBackground : Component
{
    public static readonly Template<ThemeBackground> Template = new(background => new("Land")
    {
        Components = [background, background.Landscape = new Landscape { Material = MapMaterials.Land, FillsWindow = true }],
    });

    public Landscape Landscape { get; set; } = null!;

    /// <summary>The template that it was made from, for the pool that takes it back.</summary>
    public int PrefabInstanceId { get; set; }

    public void Initialize(ThemeBackgroundModel model, int order, float blendingAreaSize, Texture gradientTexture, Texture secondaryGradientTexture)
    {
        Object.Position = model.Position;
        Landscape.Order = order;
        Landscape.Show(model, blendingAreaSize);
        Landscape.OwnMaterial().Values
            .Set(MapMaterials.GradientTexture, gradientTexture)
            .Set(MapMaterials.SecondaryGradientTexture, secondaryGradientTexture)
            .Set(MapMaterials.Size, new Vector4(model.MapSize, 0, 0));
    }
}
