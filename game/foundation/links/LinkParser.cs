/*
 * Parses a link once in the constructor and exposes the result as Action and Payload. A malformed
 * or unrecognised link leaves Action at Unknown and Payload null.
 */
using System.Web;
using Engine;

namespace Tiles;

/// <summary>Reads the links of creatives, such as "scheme://open/url/browser?url=...".</summary>
public sealed class LinkParser
{
    const string OpenUrlInBrowser = "open/url/browser";

    public LinkParser(string url)
    {
        try
        {
            var link = new Uri(url);
            if (link.Authority + link.LocalPath != OpenUrlInBrowser) return;
            Payload = ReadQuery(link.Query);
            Action = LinkAction.OpenUrl;
        }
        catch (UriFormatException e)
        {
            Log.Error($"Passed url is not correct {e.Message}");
        }
    }

    public LinkAction Action { get; }

    /// <summary>The parameters of the link.</summary>
    public IReadOnlyDictionary<string, string>? Payload { get; }

    static Dictionary<string, string> ReadQuery(string query)
    {
        var parameters = HttpUtility.ParseQueryString(query);
        // OfType drops the null key that a parameter without a name produces.
        return parameters.AllKeys.OfType<string>().ToDictionary(name => name, name => parameters[name] ?? "");
    }
}
