namespace Engine;

/// <summary>A named piece of animation, shared by all that play it.</summary>
public abstract class Clip(string name, float length, bool loops)
{
    public string Name => name;

    public float Length => length;

    public bool Loops => loops;
}
