/*
 * Names the ways to pay for an item, as the server spells them.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonConverter(typeof(DefaultEnumConverter))]
public enum PriceType
{
    /// <summary>
    /// Must keep the value 0, which DefaultEnumConverter returns for an unknown name.
    /// </summary>
    None,

    [EnumMember(Value = "store_product")]
    PriceReal,

    [EnumMember(Value = "in_game_currency")]
    PriceInGame,

    [EnumMember(Value = "ads")]
    Ads,

    [EnumMember(Value = "cash")]
    Cash,
}
