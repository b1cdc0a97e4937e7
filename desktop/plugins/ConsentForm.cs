using System.Buffers.Text;
using Engine;
using Halvark;

namespace Desktop;

/// <summary>
/// Stands in for the consent form of the advertisers. No advertiser hears of a desktop, so it is asked for only by the
/// launch argument "consentform". It answers with a consent string as the real one does.
/// </summary>
sealed class ConsentForm : IDesktopPlugin
{
    const string AnswerKey = "Desktop_ConsentString";
    const int StringBits = 213;
    const int FirstPurposeBit = 152;
    const int PurposesCount = 10;

    public void Register(Plugins plugins) => plugins["com.halvark.googlecmp.GoogleCMPPlugin"] = new()
    {
        ["validateIntegration"] = _ => true,
        ["getRequestConsentInfoUpdateFinished"] = _ => true,
        ["getConsentRequired"] = _ => CommandLine.Get("consentform") != null && !App.Current.Preferences.Has(AnswerKey),
        ["showCMPPopup"] = _ =>
        {
            Ask(plugins).Forget();
            return null;
        },
    };

    static async Task Ask(Plugins plugins)
    {
        var agrees = await Dialog.Show("Test consent form", "May advertisers keep and read data on this device?", "Consent", "Do not consent");
        var answer = Encode(agrees);
        App.Current.Preferences.Set(AnswerKey, answer);
        plugins.Send("GoogleCMPCallback", "OnFormPresentationFinished", answer);
    }

    /// <summary>Version 2, and a bit for each purpose.</summary>
    static string Encode(bool agrees)
    {
        var bits = new byte[(StringBits + 7) / 8];
        bits[0] = 2 << 2;
        for (var bit = FirstPurposeBit; agrees && bit < FirstPurposeBit + PurposesCount; bit++) bits[bit / 8] |= (byte)(1 << 7 - bit % 8);
        return Base64Url.EncodeToString(bits);
    }
}
