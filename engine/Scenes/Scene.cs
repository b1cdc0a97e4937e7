/*
 * Binds a tree of objects to a service container and to the Frames and layout that serve it.
 * Scenes creates it, calls Start once and later End; until Start sets IsStarted, objects added
 * under Root are only linked, not woken.
 */
namespace Engine;

public sealed class Scene
{
    internal Scene(string name, Container? parent, ILayout? layout, Frames frames, double loadedAt)
    {
        Name = name;
        Container = new(name, parent);
        Layout = layout;
        Frames = frames;
        LoadedAt = loadedAt;
        Root = new(name);
        Root.EnterScene(this);
    }

    public string Name { get; }

    public SceneObject Root { get; }

    public Container Container { get; }

    /// <summary>Game time.</summary>
    public double LoadedAt { get; }

    internal ILayout? Layout { get; }

    internal Frames Frames { get; }

    internal bool IsStarted { get; private set; }

    /// <summary>Grows with each change of the tree, so that others can keep what they derived from it.</summary>
    internal int TreeVersion { get; set; }

    internal void Start(SceneRecipe recipe, Action<Container>? bind)
    {
        bind?.Invoke(Container);
        Container.Install(recipe.Build(this));
        foreach (var component in Root.Below<Component>(inactive: true)) Container.QueueForInjection(component);
        Container.Compose();
        // Must precede Root.Start, which shows the root only in a started scene.
        IsStarted = true;
        Root.Start();
        Container.Initialize();
    }

    internal void End()
    {
        // The tree goes first, so OnDisabled and OnDestroyed run before the container is disposed.
        Root.Destroy();
        IsStarted = false;
        Container.Dispose();
    }
}
