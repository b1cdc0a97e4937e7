using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>The consent form of the advertisers. A plugin shows it and answers with a consent string.</summary>
public sealed class GoogleCMP
{
    const string ClassName = "com.halvark.googlecmp.GoogleCMPPlugin";
    const string ReceiverName = "GoogleCMPCallback";

    /// <summary>How long a form waits for the plugin to be ready: the player cannot do anything else meanwhile.</summary>
    const double Patience = 10;

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "GoogleCMP");
    readonly TaskCompletionSource requestConsentInfoUpdate = new();
    TaskCompletionSource<string> formPresentation = new();

    public GoogleCMP()
    {
        Plugins.Listen(ReceiverName, "OnRequestConsentInfoUpdateFinished", OnRequestConsentInfoUpdateFinished);
        Plugins.Listen(ReceiverName, "OnFormPresentationFinished", OnFormPresentationFinished);
        if (Plugins.Call<bool>(ClassName, "getRequestConsentInfoUpdateFinished")) requestConsentInfoUpdate.TrySetResult();
    }

    /// <summary>The answer to the last form of this run.</summary>
    public static string? TCString { get => Shared.Answer; private set => Shared.Answer = value; }

    public static int TCStringPurposesConsentsCount
    {
        get
        {
            try
            {
                return ConsentString.CountPurposesConsents(TCString);
            }
            catch (FormatException e)
            {
                Shared.logger.Warning?.Log("Exception during TCString parsing");
                Log.Exception(e);
                return 0;
            }
        }
    }

    public static bool TCStringHasConsent => TCStringPurposesConsentsCount > 0;

    static GoogleCMP Shared => App.Share<GoogleCMP>();

    string? Answer { get; set; }

    public static bool ValidateIntegration() => Plugins.Call<bool>(ClassName, "validateIntegration");

    public static bool ConsentRequired()
    {
        _ = Shared;
        return Plugins.Call<bool>(ClassName, "getConsentRequired");
    }

    /// <summary>Ends when the player has closed the form. Each form waits for an answer of its own.</summary>
    /// <returns>False when there was no form, since the plugin is not ready.</returns>
    public static async Task<bool> ShowPopup()
    {
        var shared = Shared;
        var ready = shared.requestConsentInfoUpdate.Task;
        if (await Task.WhenAny(ready, Wait.Seconds(Patience).AsTask()) != ready) return false;
        shared.formPresentation = new();
        Plugins.Call(ClassName, "showCMPPopup");
        TCString = await shared.formPresentation.Task;
        return true;
    }

    void OnRequestConsentInfoUpdateFinished(string text)
    {
        logger.Info?.Log($"OnRequestConsentInfoUpdateFinished: {text}");
        requestConsentInfoUpdate.TrySetResult();
    }

    void OnFormPresentationFinished(string consent)
    {
        logger.Info?.Log($"OnFormPresentationFinished: \"{consent}\"");
        formPresentation.TrySetResult(consent);
    }
}
