using Engine;

namespace Halvark.UI.DebugElements;

/// <summary>Shows a model, and tells it what the player does.</summary>
public abstract class BaseElementView<T> : Component where T : class, IElementModel
{
    public LayoutSize? LayoutElement { get; set; }

    public T? Model { get; private set; }

    public void SetModel(T model)
    {
        Leave();
        Model = model;
        Object.Active = true;
        Init(model);
    }

    /// <summary>Shows the model and follows its changes.</summary>
    protected abstract void Init(T model);

    /// <summary>Follows the model no more, since the view may get another one.</summary>
    protected virtual void Leave(T model) { }

    protected override void OnDestroyed() => Leave();

    void Leave()
    {
        if (Model != null) Leave(Model);
        Model = null;
    }
}
