/*
 * Builds a mailto link from the address and whichever of subject and body has text, and has the
 * application open it.
 */
using Engine;

namespace Halvark;

public static class EmailHelper
{
    /// <summary>Opens the mail program with a new mail.</summary>
    public static void SendEmail(string email, string? subject, string? body)
    {
        var parameters = new[] { ("subject", subject), ("body", body) }
            .Where(parameter => !string.IsNullOrEmpty(parameter.Item2))
            .Select(parameter => $"{parameter.Item1}={EscapeURL(parameter.Item2!)}");
        var query = string.Join("&", parameters);
        App.Current.OpenLink($"mailto:{email}{(query == "" ? "" : "?")}{query}");
    }

    /// <summary>
    /// Escaping keeps a "&amp;" or "=" inside a text from splitting the query.
    /// </summary>
    public static string EscapeURL(string text) => Uri.EscapeDataString(text);
}
