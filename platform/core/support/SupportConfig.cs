using System.Globalization;
using Engine;

namespace Halvark;

/// <summary>Where players find help, from the built-in "SupportConfig".</summary>
public sealed class SupportConfig
{
    public static SupportConfig Instance => App.Share<Loaded>().Config;

    public string SupportEmail { get; set; } = "";

    public string DefaultEmailTitle { get; set; } = "";

    public string PrivacyPolicyUrl { get; set; } = "";

    public string TermsAndConditionsUrl { get; set; } = "";

    /// <summary>Begins a mail that tells what support needs to know.</summary>
    public void SendEmailToSupport(string? customTitle = null)
    {
        var screen = App.Current.Screen.Size;
        var body = string.Create(CultureInfo.InvariantCulture, $"""



            ____________________
            Version: {SDK.Stats.AppVersion} ({BuildNumber.GetBuildNumber()})
            IDFA: {IDFAHelper.Get()}
            IDFV: {Device.Current.UniqueIdentifier}
            User: {SDK.GameServer.ExternalId}
            Language: {App.Current.Language.Name}
            Region: {LanguageCode.Get()}
            TimeZone: {App.Current.Clock.LocalTimeZone.DisplayName}
            Device: {Device.Current.Model}
            OS: {Device.Current.OperatingSystem}
            Screen: {screen.X}x{screen.Y} {KVQScreen.dpi} dpi

            """);
        EmailHelper.SendEmail(SupportEmail, customTitle ?? DefaultEmailTitle, body);
    }

    public void OpenTermsAndConditionsUrl() => App.Current.OpenLink(TermsAndConditionsUrl);

    public void OpenPrivacyPolicyUrl() => App.Current.OpenLink(PrivacyPolicyUrl);

    sealed class Loaded
    {
        public SupportConfig Config { get; } = JSON.DeserializeFromResources<SupportConfig>("SupportConfig") ?? new();
    }
}
