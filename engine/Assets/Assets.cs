namespace Engine;

/// <summary>Templates, settings objects and sprites of the game's own code, by address.</summary>
public sealed class Assets
{
    internal Assets(Jobs jobs) => _ = jobs;

    public void Register(string address, Func<object> make, string? id = null) => throw new NotImplementedException();

    public string? AddressOf(string id) => throw new NotImplementedException();

    /// <summary>Null for an unknown address.</summary>
    public Asset? Get(string address) => throw new NotImplementedException();

    /// <summary>Also rasterises the art of a template, on worker threads.</summary>
    public Task<Asset?> Load(string address) => throw new NotImplementedException();
}
