namespace Engine;

/// <summary>A tree of a bundle as a template.</summary>
sealed class DataTemplate<T>(DataTree tree, T sample) : ITemplate<T> where T : Component
{
    public int Id { get; } = TemplateIds.Next();

    public string Name => Sample.Object.Name;

    public T Sample => sample;

    public T Create() => tree.Build().Get<T>()!;
}
