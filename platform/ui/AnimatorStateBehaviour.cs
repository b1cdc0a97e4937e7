using Engine;

namespace Halvark.TechArt;

/// <summary>Reports when its state is entered and left.</summary>
public sealed class AnimatorStateBehaviour : StateWatcher
{
    public event Action<int>? OnStateEntered;

    public event Action<int>? OnStateExited;

    public override void Entered(int nameHash) => OnStateEntered?.Invoke(nameHash);

    public override void Exited(int nameHash) => OnStateExited?.Invoke(nameHash);
}
