/*
 * Wraps a delegate as a factory; each Create runs it again.
 */
using Engine;

namespace Tiles;

public sealed class FuncFactory<T>(Func<T> create) : IFactory<T>
{
    public T Create() => create();
}
