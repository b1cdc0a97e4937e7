/*
 * Base for factories that choose a template by an intent: a subclass implements Create and hands
 * its choice to CreateInternal, which has the container build the object under the parent.
 */
using Engine;

namespace Tiles;

/// <summary>Makes objects from templates and gives them their services.</summary>
public abstract class PrefabFactory<TObject, TPrefabCreationIntent> where TObject : Component
{
    /// <summary>
    /// Filled in by the container, so a factory made with a plain new cannot create anything.
    /// </summary>
    [Service] readonly Container container = null!;

    public abstract TObject? Create(TPrefabCreationIntent prefabCreationIntent, SceneObject parent);

    protected TObject CreateInternal(ITemplate<TObject> template, SceneObject parent) => container.Instantiate(template, parent);

    /// <summary>
    /// Also hands the intent to the new object, for components that need it themselves.
    /// </summary>
    protected TObject CreateInternal(ITemplate<TObject> template, TPrefabCreationIntent prefabCreationIntent, SceneObject parent) =>
        container.Instantiate(template, parent, prefabCreationIntent);
}
