/*
 * Ties the type names in the JSON to the kinds of elements. ElementLayoutConverter chooses the
 * value class by them, and elements report their own kind when used.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>The kinds of parts that a popup of the server may have.</summary>
[JsonConverter(typeof(DefaultEnumConverter))]
public enum ElementType
{
    /// <summary>
    /// Stands for an entry without a type, which the converter then drops.
    /// </summary>
    None,

    [EnumMember(Value = "text")]
    Text,

    [EnumMember(Value = "text_localised")]
    TextLocalised,

    [EnumMember(Value = "timer")]
    Timer,

    [EnumMember(Value = "offer_container")]
    OfferContainer,

    [EnumMember(Value = "piggy_offer_container")]
    PiggyOfferContainer,

    [EnumMember(Value = "piggy_bank_container")]
    PiggyBankContainer,

    [EnumMember(Value = "app_link_button")]
    AppLinkButton,

    [EnumMember(Value = "creative_close")]
    CreativeClose,

    /// <summary>
    /// Known to components only; the converter drops entries of this type.
    /// </summary>
    [EnumMember(Value = "creative_icon_button")]
    CreativeIconButton,
}
