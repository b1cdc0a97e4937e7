namespace Engine;

public static class ContainerTrees
{
    /// <summary>Creates a tree, gives its components their services and the extra arguments, then adds it.</summary>
    public static T Instantiate<T>(this Container container, ITemplate<T> template, SceneObject parent, params object?[] extra)
        where T : Component
    {
        var made = template.Create();
        foreach (var component in made.Object.Below<Component>(inactive: true)) container.Inject(component, extra);
        parent.Add(made.Object);
        return made;
    }
}
