/*
 * Passes the entered and exited reports of all AnimatorStateBehaviour watchers of one animator on
 * to its own two events, so that a listener subscribes once. Enabling collects the watchers and
 * subscribes to them, disabling unsubscribes.
 */
using Engine;

namespace Halvark.TechArt;

/// <summary>Gathers the reports of all watched states of the animator beside it.</summary>
public sealed class AnimatorEventEmitter : Component
{
    AnimatorStateBehaviour[] stateBehaviours = [];

    /// <summary>The hash of the state's name.</summary>
    public event Action<int>? OnStateEntered;

    public event Action<int>? OnStateExited;

    public Animator Animator
    {
        // Looked up at the first read and then kept; an animator set beforehand is used instead.
        get => field ??= Object.Get<Animator>() ?? throw new InvalidOperationException($"'{Object.Name}' has no animator.");
        set;
    }

    public void NotifyStateEntered(int nameHash) => OnStateEntered?.Invoke(nameHash);

    public void NotifyStateExited(int nameHash) => OnStateExited?.Invoke(nameHash);

    protected override void OnEnabled()
    {
        // Kept in a field, so that OnDisabled unsubscribes from the very watchers that were
        // subscribed here.
        stateBehaviours = [.. Animator.Watchers<AnimatorStateBehaviour>()];
        foreach (var behaviour in stateBehaviours)
        {
            behaviour.OnStateEntered += NotifyStateEntered;
            behaviour.OnStateExited += NotifyStateExited;
        }
    }

    protected override void OnDisabled()
    {
        foreach (var behaviour in stateBehaviours)
        {
            behaviour.OnStateEntered -= NotifyStateEntered;
            behaviour.OnStateExited -= NotifyStateExited;
        }
    }
}
