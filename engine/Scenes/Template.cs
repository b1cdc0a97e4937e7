namespace Engine;

/// <summary>Builds a tree anew each time. The method gets a new T and puts it on the tree's root.</summary>
public sealed class Template<T>(Func<T, SceneObject> build) : ITemplate<T> where T : Component, new()
{
    T? sample;

    public int Id { get; } = TemplateIds.Next();

    public string Name => Sample.Object.Name;

    public T Sample => sample ??= Create();

    public T Create()
    {
        var component = new T();
        var root = build(component);
        if (!component.IsAttached || component.Object != root)
            throw new InvalidOperationException($"The template of {typeof(T).Name} does not put it on the root of its tree.");
        return component;
    }
}
