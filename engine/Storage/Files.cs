namespace Engine;

public sealed class Files(string dataFolder, string cacheFolder)
{
    public string DataFolder => dataFolder;

    public string CacheFolder => cacheFolder;

    /// <summary>Free space for the data folder, or null when it is unknown.</summary>
    public long? FreeMegabytes => throw new NotImplementedException();

    /// <summary>Writes beside the file, then renames over it: after a crash the old or the new text is there.</summary>
    public void Write(string path, string text) => throw new NotImplementedException();

    public void Write(string path, ReadOnlySpan<byte> bytes) => throw new NotImplementedException();

    /// <summary>The path of a name that came from outside, or null when it would leave the folder.</summary>
    public string? Inside(string folder, string name) => throw new NotImplementedException();
}
