using Engine;

namespace Tiles;

/// <summary>Shows the objects of one state and hides those that belong only to others.</summary>
public abstract class StateFlags<T> : Component where T : struct
{
    T? current;

    /// <summary>The objects of each state. An object may belong to several.</summary>
    public IReadOnlyList<(T State, IReadOnlyList<SceneObject> Objects)> States { get; set; } = [];

    public void SetState(T state)
    {
        if (Equals(current, state)) return;
        current = state;
        var shown = States.Where(entry => Equals(entry.State, state)).SelectMany(entry => entry.Objects).ToHashSet();
        foreach (var sceneObject in States.SelectMany(entry => entry.Objects)) sceneObject.Active = shown.Contains(sceneObject);
    }
}
