using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Shows one side of what the container above it got from the server.</summary>
public abstract class BaseContainerElementComponent<T> : Component
{
    /// <summary>The first one on this object or below it.</summary>
    protected Label Label => Object.Below<Label>(inactive: true).FirstOrDefault() ?? throw new InvalidDataException($"{GetType().Name} has no label.");

    public void Populate(T value, ILiveOpsProcessDelegate liveOpsProcessDelegate) => PopulateInternal(value, liveOpsProcessDelegate);

    protected abstract void PopulateInternal(T value, ILiveOpsProcessDelegate liveOpsProcessDelegate);

    protected void Show() => Object.Active = true;

    protected void Hide() => Object.Active = false;
}
