namespace Engine;

/// <summary>The lasting scene, and beside it the one that is played. Changes happen at the end of a frame.</summary>
public sealed class Scenes
{
    /// <summary>Takes the place of a scene that could not start, so that code which asks for the current one finds it.</summary>
    static readonly SceneRecipe Empty = new("", static _ => new NoBindings());

    readonly Clock clock;
    readonly ILayout? layout;
    readonly Dictionary<string, SceneRecipe> recipes = [];
    readonly Queue<(string Name, bool Beside, TaskCompletionSource<Scene> Done)> loads = new();
    readonly List<Scene> loaded = [];
    Scene? lasting;

    internal Scenes(Clock clock, ILayout? layout) => (this.clock, this.layout) = (clock, layout);

    /// <summary>Lives until the program ends. What stands under its root survives scene changes.</summary>
    public Scene Lasting => lasting ?? throw new InvalidOperationException("The application has not started.");

    public Scene? Current => loaded.Count > 0 ? loaded[^1] : null;

    internal Frames Frames { get; } = new();

    internal IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>All scenes that run, the lasting one first.</summary>
    internal IEnumerable<Scene> All => lasting == null ? loaded : loaded.Prepend(lasting);

    public SceneObject? Find(string name)
    {
        foreach (var scene in All)
        {
            if (Find(scene.Root, name) is { } found) return found;
        }

        return null;

        static SceneObject? Find(SceneObject o, string name)
        {
            if (!o.Active || o.IsDestroyed) return null;
            if (o.Name == name) return o;
            foreach (var child in o.Children)
            {
                if (Find(child, name) is { } found) return found;
            }

            return null;
        }
    }

    public void Register(SceneRecipe recipe) => recipes[recipe.Name] = recipe;

    /// <summary>Ends the other scenes, unless the new one is loaded beside them.</summary>
    public Task<Scene> Load(string name, bool beside = false)
    {
        var done = new TaskCompletionSource<Scene>();
        loads.Enqueue((name, beside, done));
        return done.Task;
    }

    internal void StartLasting(SceneRecipe recipe, Action<Container> bind)
    {
        lasting = new(recipe.Name, null, layout, Frames, clock.GameTime);
        lasting.Start(recipe, bind);
    }

    internal void Tick()
    {
        if (lasting != null) Tick(lasting);
        for (var i = 0; i < loaded.Count; i++) Tick(loaded[i]);
    }

    /// <summary>A failing service must not keep the components from their frame.</summary>
    static void Tick(Scene scene)
    {
        try
        {
            scene.Container.Tick();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    internal void ServeLoads()
    {
        while (loads.TryDequeue(out var load))
        {
            try
            {
                load.Done.SetResult(Change(load.Name, load.Beside));
            }
            catch (Exception e)
            {
                load.Done.SetException(e);
            }
        }
    }

    internal void End()
    {
        EndLoaded();
        if (lasting != null) End(lasting);
    }

    Scene Change(string name, bool beside)
    {
        if (!recipes.TryGetValue(name, out var recipe)) throw new InvalidOperationException($"There is no scene '{name}'.");
        if (!beside) EndLoaded();
        return Add(recipe);
    }

    Scene Add(SceneRecipe recipe)
    {
        var scene = new Scene(recipe.Name, Lasting.Container, layout, Frames, clock.GameTime);
        loaded.Add(scene);
        try
        {
            scene.Start(recipe, null);
            return scene;
        }
        catch
        {
            End(scene);
            loaded.Remove(scene);
            if (loaded.Count == 0) Add(Empty);
            throw;
        }
    }

    void EndLoaded()
    {
        while (loaded.Count > 0)
        {
            var last = loaded[^1];
            End(last);
            loaded.Remove(last);
        }
    }

    static void End(Scene scene)
    {
        try
        {
            scene.End();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}
