using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>The side of the map where an icon stands.</summary>
[JsonConverter(typeof(DefaultEnumConverter))]
public enum LobbyPosition
{
    None,

    [EnumMember(Value = "right")]
    Right,

    [EnumMember(Value = "left")]
    Left,
}
