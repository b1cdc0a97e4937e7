using Halvark.UI;

namespace Tiles;

/// <summary>Names the error, from which the popup knows its texts.</summary>
public sealed class ShopErrorPopupIntent : SimplePopupIntent
{
    public const string UserOffline = "User_Offline";

    /// <summary>The shop could not be loaded, or a purchase not be started.</summary>
    public const string ConnectionFailed = "Connection_Failed";

    public const string PurchaseFailed = "Purchase_Failed";

    public ShopErrorPopupIntent() => HasNoButton = false;

    public string? ErrorScreenName { get; init; }

    /// <summary>Null: the screen below it.</summary>
    public string? SourceScreenName { get; init; }

    public string? ArgumentType { get; init; }

    public string? ArgumentValue { get; init; }
}
