using System.Globalization;
using Engine;

namespace Halvark;

/// <summary>The manifests of bundles, each fetched once and kept until its bundle is deleted.</summary>
sealed class AssetBundleManifestManager
{
    const string StorageKey = "asset_bundle_manifest_cache";
    const int HashLength = 32;

    readonly Lazy<Dictionary<string, ManifestData?>> cache = new(() => Storage.Fetched.Load<Dictionary<string, ManifestData?>>(StorageKey) ?? []);

    /// <summary>Never downloads.</summary>
    public ManifestData? GetManifestCached(string url) => cache.Value.GetValueOrDefault(url) is { Hash: not null } manifest ? manifest : null;

    public async Task<ManifestData?> GetManifest(string url) => GetManifestCached(url) ?? await DownloadManifest(url);

    public void ClearManifestData(string url)
    {
        if (cache.Value.Remove(url)) Save();
    }

    async Task<ManifestData?> DownloadManifest(string url)
    {
        var answer = await App.Current.Web.Send(new("GET", url + ".manifest")).Answer;
        if (answer.Result != WebResult.Success || Parse(answer.Text) is not { } manifest) return null;
        cache.Value[url] = manifest;
        Save();
        return manifest;
    }

    /// <summary>The second line holds the CRC, the sixth the hash of the content.</summary>
    static ManifestData? Parse(string text)
    {
        const string crc = "CRC:";
        const string hash = "Hash:";
        if (text.Split('\n') is [_, var second, _, _, _, var sixth, ..] && second.Contains(crc) && sixth.Contains(hash))
        {
            var digits = sixth.Split(':')[1].Trim().ToLowerInvariant();
            if (!uint.TryParse(second[crc.Length..], NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)) number = 0;
            if (digits.Length == HashLength && digits.All(char.IsAsciiHexDigit)) return new() { CRC = number, Hash = digits };
        }

        Log.Error("The manifest of a bundle cannot be read.");
        return null;
    }

    void Save() => Storage.Fetched.Save(StorageKey, cache.Value);
}
