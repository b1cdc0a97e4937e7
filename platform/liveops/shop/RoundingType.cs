using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>How the amounts of a sale become whole numbers.</summary>
[JsonConverter(typeof(DefaultEnumConverter))]
public enum RoundingType
{
    None,

    [EnumMember(Value = "round_up")]
    RoundUp,

    [EnumMember(Value = "math_round")]
    MathRound,

    [EnumMember(Value = "round_down")]
    RoundDown,
}
