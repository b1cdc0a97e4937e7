/*
 * Names the banner's edge of the screen, written in JSON as "top" or "bottom".
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Halvark.Ads;

[JsonConverter(typeof(StringEnumConverter))]
public enum BannerPosition
{
    [EnumMember(Value = "top")]
    Top = 1,

    [EnumMember(Value = "bottom")]
    Bottom = 2,
}
