using Engine;

namespace Tiles;

/// <summary>Makes what is chosen only while the scene runs, and gives it its services.</summary>
public sealed class SimpleFactory(Container container)
{
    public T Create<T>() where T : class, new()
    {
        var made = new T();
        container.Inject(made);
        return made;
    }
}
