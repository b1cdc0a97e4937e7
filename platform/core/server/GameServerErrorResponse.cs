using Newtonsoft.Json;

namespace Halvark;

[JsonObject(MemberSerialization.OptIn)]
public class GameServerErrorResponse
{
    [JsonProperty("code")]
    public long ErrorCode { get; set; }

    [JsonProperty("message")]
    public string? Message { get; set; }
}
