/*
 * Pairs an HTTP status with the raw bytes of a body; Refused goes through Json and Json through
 * Text, so their bodies leave as UTF-8.
 */
using System.Text;
using Newtonsoft.Json.Linq;

namespace Desktop;

sealed record ServerAnswer(int Status, byte[] Body)
{
    public static readonly ServerAnswer NotFound = new(404, []);

    public static ServerAnswer Json(JObject body, int status = 200) => Text(body.ToString(Newtonsoft.Json.Formatting.None), status);

    public static ServerAnswer Text(string body, int status = 200) => new(status, Encoding.UTF8.GetBytes(body));

    public static ServerAnswer Refused(long code, string message) => Json(new() { ["code"] = code, ["message"] = message }, 422);
}
