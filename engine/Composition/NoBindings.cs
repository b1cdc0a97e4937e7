namespace Engine;

/// <summary>For a scene without services of its own.</summary>
public sealed class NoBindings : IInstaller
{
    public void Install(Container container) { }
}
