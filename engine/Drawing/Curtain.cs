namespace Engine;

/// <summary>While it is closed nobody sees what lies behind it. That is not drawn, so that its pictures can be painted meanwhile.</summary>
public sealed class Curtain : Component, IOrdered
{
    public bool IsClosed { get; set; }
}
