namespace Engine;

/// <summary>
/// While it is closed nobody sees what lies behind it. That is not drawn, so that its pictures can be painted meanwhile. One
/// that is still fading hides nothing yet.
/// </summary>
public sealed class Curtain : Component, IOrdered
{
    public bool IsClosed { get; set; }

    /// <summary>The place behind it will be seen again: its pictures stay, and it still fills what the view leaves free in a wide window.</summary>
    public bool KeepsPlace { get; init; }
}
