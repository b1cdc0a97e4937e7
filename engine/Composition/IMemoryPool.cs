namespace Engine;

/// <summary>What a pooled object needs to know of its pool to give itself back.</summary>
public interface IMemoryPool
{
    void Despawn(object item);
}
