/*
 * Lists the kinds of popup with their names in the JSON.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>What a popup of the server is for.</summary>
[JsonConverter(typeof(DefaultEnumConverter))]
public enum ManifestCreativeType
{
    /// <summary>
    /// The zero value, so a CreativeModel read without a type has this one.
    /// </summary>
    None,

    [EnumMember(Value = "offer")]
    Offer,

    [EnumMember(Value = "piggy")]
    Piggy,

    [EnumMember(Value = "piggy_icon")]
    PiggyIcon,

    [EnumMember(Value = "generic")]
    Generic,

    [EnumMember(Value = "creative_icon")]
    CreativeIcon,
}
