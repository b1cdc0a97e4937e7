using Engine;

namespace Halvark.Corvel.Parlo.Maps.MapObjects;

/// <summary>Is drawn by a tree that is loaded while the map object is shown.</summary>
public sealed class MapObjectMesh : MapObject, IRenderable
{
    /// <summary>The loaded tree.</summary>
    public SceneObject? MeshAsset { get; set; }

    public IReadOnlyList<Visual> MeshRenderers { get; set; } = [];

    /// <summary>Where the loaded tree is placed.</summary>
    public SceneObject Anchor { get; set; } = null!;

    public void SetColor(Color color)
    {
        // The colour is each visual's own value, so that all go on sharing their material.
        foreach (var visual in MeshRenderers)
            if (visual.Exists()) (visual.Values ??= new()).Set(MapObjectShaderProperties.Color, color);
    }
}
