namespace Engine;

/// <summary>Templates, settings objects and sprites of the game's own code, by address.</summary>
public sealed class Assets
{
    readonly Renderer renderer;
    readonly Dictionary<string, Func<object>> makers = [];
    readonly Dictionary<string, string> addresses = [];

    internal Assets(Renderer renderer) => this.renderer = renderer;

    /// <summary>The id is for those who must not depend on the address.</summary>
    public void Register(string address, Func<object> make, string? id = null)
    {
        makers[address] = make;
        if (id != null) addresses[id] = address;
    }

    public string? AddressOf(string id) => addresses.GetValueOrDefault(id);

    /// <summary>Null for an unknown address.</summary>
    public Asset? Get(string address) => makers.TryGetValue(address, out var make) ? new(address, make(), renderer.Pictures) : null;

    /// <summary>Also rasterises the art of a template, on worker threads.</summary>
    public async Task<Asset?> Load(string address)
    {
        var asset = Get(address);
        if (asset != null) await Task.WhenAll(asset.Art.Select(renderer.Prepare));
        return asset;
    }
}
