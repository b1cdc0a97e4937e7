/*
 * Carries a request's path and parsed body together with its server, and looks the account up by
 * the body's token at each read, refusing an empty or unknown one.
 */
using Newtonsoft.Json.Linq;

namespace Desktop;

sealed record ServerRequest(string Path, JObject Body, LoopbackServer Server)
{
    /// <summary>The account that the request's token opens.</summary>
    public Account Account
    {
        get
        {
            var token = (string?)Body["token"];
            if (string.IsNullOrEmpty(token)) throw new Refusal(2000, "The token is empty.");
            return Server.Accounts.ByToken(token) ?? throw new Refusal(2020, "The token is not known.");
        }
    }
}
