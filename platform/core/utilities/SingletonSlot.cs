using Engine;

namespace Halvark;

/// <summary>Where an application keeps its one component of a type.</summary>
sealed class SingletonSlot<T> where T : Component
{
    public T? Holder { get; set; }
}
