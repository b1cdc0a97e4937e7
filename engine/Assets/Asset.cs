namespace Engine;

/// <summary>Something loaded by its address. Disposing releases its pictures once nothing shows them.</summary>
public sealed class Asset(string address, object value, Action released) : IDisposable
{
    Action? released = released;

    public string Address => address;

    public object Value => value;

    public void Dispose()
    {
        released?.Invoke();
        released = null;
    }
}
