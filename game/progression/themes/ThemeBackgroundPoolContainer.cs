/*
 * Keeps one pool per template id, made at the first Spawn with a parent object of its own under
 * root. Spawn writes the template's id on the background, and Despawn finds the pool by it.
 */
using Engine;

namespace Tiles;

/// <summary>The backgrounds that are out of sight, by their templates.</summary>
public sealed class ThemeBackgroundPoolContainer(SceneObject root)
{
    readonly Dictionary<int, Pool<ThemeBackground>> pools = [];

    public ThemeBackground Spawn(ITemplate<ThemeBackground> template)
    {
        if (!pools.TryGetValue(template.Id, out var pool))
        {
            var parent = new SceneObject(template.Name);
            root.Add(parent);
            pools[template.Id] = pool = new(template, parent);
        }

        var background = pool.Spawn();
        background.PrefabInstanceId = template.Id;
        return background;
    }

    /// <summary>
    /// The id must be one that Spawn has set, or the lookup throws.
    /// </summary>
    public void Despawn(ThemeBackground background) => pools[background.PrefabInstanceId].Despawn(background);
}
