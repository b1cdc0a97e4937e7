using Engine;

namespace Halvark.Corvel.Parlo.Maps.MapObjects;

/// <summary>Is drawn by a tree that is loaded while the map object is shown.</summary>
public sealed class MapObjectMesh : MapObject, IRenderable
{
    IReadOnlyList<Visual> meshRenderers = [];
    Color? color;

    /// <summary>The loaded tree.</summary>
    public SceneObject? MeshAsset { get; set; }

    public IReadOnlyList<Visual> MeshRenderers
    {
        get => meshRenderers;
        set
        {
            meshRenderers = value;
            if (color is { } before) SetColor(before);
        }
    }

    /// <summary>Where the loaded tree is placed.</summary>
    public SceneObject Anchor { get; set; } = null!;

    /// <summary>Also for what is loaded later.</summary>
    public void SetColor(Color color)
    {
        this.color = color;

        // It is each visual's own value, so that all go on sharing their material.
        foreach (var visual in meshRenderers)
            if (visual.Exists()) (visual.Values ??= new()).Set(MapObjectShaderProperties.Color, color);
    }
}
