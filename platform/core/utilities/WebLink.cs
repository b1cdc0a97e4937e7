using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Halvark;

/// <summary>Addresses that a server has sent: only those of the web are followed.</summary>
public static class WebLink
{
    public static bool IsWeb([NotNullWhen(true)] string? url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps);

    /// <summary>Opens the player's browser. False when it did not.</summary>
    public static bool Open(string? url)
    {
        if (IsWeb(url)) return App.Current.OpenLink(url);
        Log.Warning($"Not an address of the web: {url}");
        return false;
    }
}
