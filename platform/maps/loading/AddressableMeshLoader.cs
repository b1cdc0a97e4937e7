/*
 * Builds a mesh tree under the map object's anchor once the asset is loaded, and destroys it when
 * the object is hidden. The base class calls Show after loading and Clear before it releases the
 * asset, so the tree is gone before its asset is.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Corvel.Parlo.Maps;

/// <summary>Gives a map object the tree that draws it.</summary>
public sealed class AddressableMeshLoader : AddressableLoader
{
    public MapObjectMesh MapObjectMesh { get; set; } = null!;

    public string MeshReference { get; init; } = "";

    /// <summary>Where the tree stands under its anchor.</summary>
    public LocalTransform MeshAssetLocalTransform { get; init; } = new(Vector3.Zero, Vector3.Zero, Vector3.One);

    protected override string Reference => MeshReference;

    protected override bool Show(object asset)
    {
        // The base class logs an error on false.
        if (asset is not ITemplate<Component> template) return false;
        var tree = Object.Scene!.Container.Instantiate(template, MapObjectMesh.Anchor).Object;
        (tree.Position, tree.Scale) = (MeshAssetLocalTransform.Position, MeshAssetLocalTransform.Scale);
        tree.Degrees = MeshAssetLocalTransform.Rotation;
        (MapObjectMesh.MeshAsset, MapObjectMesh.MeshRenderers) = (tree, [.. tree.Below<Visual>()]);
        return true;
    }

    protected override void Clear()
    {
        // There is no tree yet when the object is hidden before its load ends.
        MapObjectMesh.MeshAsset?.Destroy();
        (MapObjectMesh.MeshAsset, MapObjectMesh.MeshRenderers) = (null, []);
    }
}
