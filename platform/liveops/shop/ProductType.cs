/*
 * Tells kinds of product apart; a name unknown to this client reads as None.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonConverter(typeof(DefaultEnumConverter))]
public enum ProductType
{
    None,

    [EnumMember(Value = "cash_product")]
    CashProduct,

    [EnumMember(Value = "game_product")]
    GameProduct,
}
