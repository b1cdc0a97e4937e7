using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Closes the popup without a word to the server.</summary>
public sealed class LiveOpsCloseCreativeButtonComponent : Component, ICreativeClose
{
    public event Action? Closed;

    public void CloseCreativeUI() => Closed?.Invoke();
}
