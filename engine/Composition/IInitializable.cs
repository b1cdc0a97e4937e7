namespace Engine;

/// <summary>A service that starts once all of its container's services can be had.</summary>
public interface IInitializable
{
    void Initialize();
}
