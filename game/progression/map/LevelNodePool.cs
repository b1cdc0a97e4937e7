/*
 * Pools the map's level nodes, running each node's own Reset after the base pool's.
 */
using Engine;

namespace Tiles;

public sealed class LevelNodePool(ITemplate<LevelNode> prefab, SceneObject parent) : Pool<LevelNode>(prefab, parent)
{
    protected override void Reset(LevelNode levelNode)
    {
        base.Reset(levelNode);
        levelNode.Reset();
    }
}
