namespace Engine;

/// <summary>Walks through a state graph and plays the clips of its states.</summary>
public sealed class Animator(StateGraph graph) : Component
{
    public StateGraph Graph => graph;

    /// <summary>Begins anew each time it is shown; for pooled objects.</summary>
    public bool RestartsWhenShown { get; set; }

    /// <summary>Acts in the next animation step, never inside the call.</summary>
    public void Trigger(string name) => Trigger(NameHash.Of(name));

    public void Trigger(int nameHash) => throw new NotImplementedException();

    public void ClearTrigger(string name) => ClearTrigger(NameHash.Of(name));

    public void ClearTrigger(int nameHash) => throw new NotImplementedException();

    public void Set(string name, bool value) => Set(NameHash.Of(name), value);

    public void Set(int nameHash, bool value) => throw new NotImplementedException();

    public void Set(string name, int value) => Set(NameHash.Of(name), value);

    public void Set(int nameHash, int value) => throw new NotImplementedException();

    public void Set(string name, float value) => Set(NameHash.Of(name), value);

    public void Set(int nameHash, float value) => throw new NotImplementedException();

    public bool Bool(string name) => Bool(NameHash.Of(name));

    public bool Bool(int nameHash) => throw new NotImplementedException();

    public int Int(string name) => Int(NameHash.Of(name));

    public int Int(int nameHash) => throw new NotImplementedException();

    public float Float(string name) => Float(NameHash.Of(name));

    public float Float(int nameHash) => throw new NotImplementedException();

    public StateInfo Current(int layer = 0) => throw new NotImplementedException();

    public void GoTo(string state, int layer = 0) => GoTo(NameHash.Of(state), layer);

    public void GoTo(int nameHash, int layer = 0) => throw new NotImplementedException();

    public void Advance(float seconds) => throw new NotImplementedException();

    public IEnumerable<T> Watchers<T>() => throw new NotImplementedException();
}
