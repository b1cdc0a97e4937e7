namespace Engine;

public sealed class BundleCache
{
    public IReadOnlyList<Bundle> Opened => [];

    public long Bytes => throw new NotImplementedException();

    public BundleLoad Download(string url, string name, string hash, uint crc = 0, double timeout = 60) => throw new NotImplementedException();

    public bool Has(string name, string hash) => throw new NotImplementedException();

    public bool Clear(string name, string? exceptHash = null) => throw new NotImplementedException();

    public string PathOf(string name, string hash) => throw new NotImplementedException();

    public Bundle? Open(string path, uint crc = 0) => throw new NotImplementedException();
}
