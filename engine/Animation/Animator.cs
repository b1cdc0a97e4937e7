namespace Engine;

/// <summary>Walks through a state graph and plays the clips of its states.</summary>
public sealed class Animator : Component, IAnimated
{
    readonly AnimatorLayer[] layers;
    readonly Dictionary<int, double> values = [];

    /// <summary>Those that are set, each with a bit for every layer that has used it.</summary>
    readonly Dictionary<int, int> triggers = [];
    bool wasHidden;

    public Animator(StateGraph graph)
    {
        Graph = graph;
        layers = graph.SecondLayer == null ? [new(this, graph)] : [new(this, graph), new(this, graph.SecondLayer)];
    }

    public StateGraph Graph { get; }

    /// <summary>Begins anew each time it is shown; for pooled objects.</summary>
    public bool RestartsWhenShown { get; set; }

    /// <summary>Acts in the next animation step, never inside the call.</summary>
    public void Trigger(string name) => Trigger(NameHash.Of(name));

    public void Trigger(int nameHash) => triggers[nameHash] = 0;

    public void ClearTrigger(string name) => ClearTrigger(NameHash.Of(name));

    public void ClearTrigger(int nameHash) => triggers.Remove(nameHash);

    public void Set(string name, bool value) => Set(NameHash.Of(name), value);

    public void Set(int nameHash, bool value) => values[nameHash] = value ? 1 : 0;

    public void Set(string name, int value) => Set(NameHash.Of(name), value);

    public void Set(int nameHash, int value) => values[nameHash] = value;

    public void Set(string name, float value) => Set(NameHash.Of(name), value);

    public void Set(int nameHash, float value) => values[nameHash] = value;

    public bool Bool(string name) => Bool(NameHash.Of(name));

    public bool Bool(int nameHash) => values.GetValueOrDefault(nameHash) != 0;

    public int Int(string name) => Int(NameHash.Of(name));

    public int Int(int nameHash) => (int)values.GetValueOrDefault(nameHash);

    public float Float(string name) => Float(NameHash.Of(name));

    public float Float(int nameHash) => (float)values.GetValueOrDefault(nameHash);

    public StateInfo Current(int layer = 0) => layers[layer].Info;

    /// <summary>How often a state was entered, also when a slow frame went right through it.</summary>
    public int Visits(int nameHash, int layer = 0) => layers[layer].Visits(nameHash);

    /// <summary>Acts in the next animation step, with the same reports as a transition.</summary>
    public void GoTo(string state, int layer = 0) => GoTo(NameHash.Of(state), layer);

    public void GoTo(int nameHash, int layer = 0) => layers[layer].GoTo(nameHash);

    /// <summary>Makes a step now.</summary>
    public void Advance(float seconds)
    {
        foreach (var layer in layers) layer.Step(seconds);
        foreach (var (nameHash, users) in triggers)
        {
            if (users != 0) triggers.Remove(nameHash);
        }
    }

    public IEnumerable<T> Watchers<T>() => layers.SelectMany(layer => layer.Watchers).OfType<T>();

    internal bool HasTrigger(int nameHash, AnimatorLayer layer) => triggers.TryGetValue(nameHash, out var users) && (users & BitOf(layer)) == 0;

    /// <summary>The other layer may still take it in the same step.</summary>
    internal void UseTrigger(int nameHash, AnimatorLayer layer) => triggers[nameHash] = triggers.GetValueOrDefault(nameHash) | BitOf(layer);

    int BitOf(AnimatorLayer layer) => 1 << Array.IndexOf(layers, layer);

    void IAnimated.Step(float delta) => Advance(delta);

    private protected override void RunningChanged(bool running)
    {
        Ambient.Get<Animators>().Set(this, running);
        if (!running)
        {
            wasHidden = !Object.IsShown;
            return;
        }

        if (!RestartsWhenShown || !wasHidden) return;
        triggers.Clear();
        foreach (var layer in layers) layer.Restart();
    }
}
