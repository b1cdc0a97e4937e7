using System.Text.RegularExpressions;

namespace Halvark;

/// <summary>The log must not hold what opens the player's account or proves a purchase.</summary>
public static partial class Secrets
{
    /// <summary>The JSON text with "***" in the place of each secret. Another one is added to the names below.</summary>
    public static string Mask(string json) => Secret().Replace(json, "$1\"***\"");

    [GeneratedRegex(
        """("(?:token|push_token|purchase_?token|bid_token|buyeruid|intent_jwt|receipt|password)"\s*:\s*)(?:"(?:[^"\\]|\\.)*"?|[^"\s,}\]]+)""",
        RegexOptions.IgnoreCase)]
    private static partial Regex Secret();
}
