using Engine;

namespace Tiles;

/// <summary>Shows the land of one chapter.</summary>
public sealed class ThemeBackground : Component
{
    public static readonly Template<ThemeBackground> Template = new(background => new("Land")
    {
        Components = [background, background.Landscape = new Landscape { Material = MapMaterials.Things, FillsWindow = true }],
    });

    public Landscape Landscape { get; set; } = null!;

    /// <summary>The template that it was made from, for the pool that takes it back.</summary>
    public int PrefabInstanceId { get; set; }

    /// <param name="order">Lower chapters lie before upper ones.</param>
    public void Initialize(ThemeBackgroundModel model, int order, float blendingAreaSize)
    {
        Object.Position = model.Position;
        Landscape.Order = order;
        Landscape.Show(model, blendingAreaSize);
    }
}
