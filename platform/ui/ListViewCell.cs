/*
 * Keeps the model and position of a list cell and calls ModelUpdated after each change.
 */
using Engine;

namespace Halvark.UI;

public abstract class ListViewCell<T> : Component
{
    public int Index { get; private set; }

    public T Model { get; private set; } = default!;

    /// <summary>True until the first model was shown.</summary>
    protected bool InitialModelUpdate { get; private set; } = true;

    public void SetModel(int index, T model)
    {
        (Index, Model) = (index, model);
        // InitialModelUpdate is still true during the first call, so an override can tell it from
        // later ones.
        ModelUpdated();
        InitialModelUpdate = false;
    }

    protected virtual void ModelUpdated() { }
}
