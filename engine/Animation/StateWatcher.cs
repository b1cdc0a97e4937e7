namespace Engine;

/// <summary>Hears when its state is entered and left. Each animator has its own.</summary>
public abstract class StateWatcher
{
    public abstract void Entered(int nameHash);

    public abstract void Exited(int nameHash);
}
