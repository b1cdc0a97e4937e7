/*
 * Collects facts about player, device and program as named texts for a support request; a derived
 * class can change the fields or supply credentials.
 */
using Engine;

namespace Halvark;

/// <summary>Tells the support desk about the device and the program.</summary>
public class BaseZendeskDataProvider
{
    public virtual Dictionary<string, string> GetFields()
    {
        var screen = App.Current.Screen.Size;
        // Made anew on each call, so an override may add to the result. Screen is formatted
        // invariantly, whatever the player's language.
        return new()
        {
            ["User"] = SDK.GameServer.ExternalId,
            ["IDFV"] = Device.Current.UniqueIdentifier,
            ["Device"] = Device.Current.Model,
            ["OS"] = Device.Current.OperatingSystem,
            ["TimeZone"] = App.Current.Clock.LocalTimeZone.DisplayName,
            ["IDFA"] = IDFAHelper.Get(),
            ["Screen"] = FormattableString.Invariant($"{screen.X}x{screen.Y} {KVQScreen.dpi} dpi"),
            ["Region"] = LanguageCode.Get(),
            ["Version"] = $"{SDK.Stats.AppVersion} ({BuildNumber.GetBuildNumber()})",
            ["Language"] = App.Current.Language.Name,
        };
    }

    /// <summary>
    /// The default has neither name nor e-mail.
    /// </summary>
    public virtual UserCredentials GetUserCredentials() => default;
}
