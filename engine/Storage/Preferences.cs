namespace Engine;

/// <summary>Small values that survive the end of the program. Changes stay in memory until <see cref="Save"/>.</summary>
public sealed class Preferences
{
    internal Preferences(string path) => _ = path;

    public int Get(string key, int fallback) => throw new NotImplementedException();

    public float Get(string key, float fallback) => throw new NotImplementedException();

    public string? Get(string key, string? fallback) => throw new NotImplementedException();

    public void Set(string key, int value) => throw new NotImplementedException();

    public void Set(string key, float value) => throw new NotImplementedException();

    public void Set(string key, string value) => throw new NotImplementedException();

    public bool Has(string key) => throw new NotImplementedException();

    public void Delete(string key) => throw new NotImplementedException();

    public void DeleteAll() => throw new NotImplementedException();

    /// <summary>Puts the whole store on disk by the end of the frame.</summary>
    public void Save() { }

    /// <summary>Writes if <see cref="Save"/> was called.</summary>
    internal void EndFrame() { }

    /// <summary>The program ends: writes all changes at once.</summary>
    internal void Flush() { }
}
