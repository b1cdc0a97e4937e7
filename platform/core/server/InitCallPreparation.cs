using System.Globalization;
using Engine;

namespace Halvark;

/// <summary>Gathers the facts that a session begins with. A plugin that fails leaves its fact out.</summary>
static class InitCallPreparation
{
    public static async Task<BaseInitCallRequest> PrepareInitCallRequest(GameServer server)
    {
        var token = server.Token();
        BaseInitCallRequest request = token != ""
            ? new InitCallRequest { Token = token }
            : new InstallInitCallRequest
            {
                AppId = server.Config!.AppId,
                InstallId = server.InstallId,
                ExternalId = server.ExternalId,
                InstallDate = SDK.Stats.InstallDate.ToString("O", CultureInfo.InvariantCulture),
            };

        request.IDFA = await TryAsync(IDFAHelper.GetAsync);
        request.SetAppId = await TryAsync(SetAppIdPlugin.RequestSetAppId);
        request.OperatingSystem = Device.Current.OperatingSystem;
        request.DeviceId = Device.Current.UniqueIdentifier;
        request.DeviceModel = Device.Current.Model;
        request.LanguageCode = LanguageCode.Get();
        request.AppVersion = SDK.Stats.AppVersion;
        request.UtcOffset = App.Current.Clock.GetLocalNow().Offset.ToString("c", CultureInfo.InvariantCulture);
        request.SessionNumber = SDK.Stats.SessionCount;
        request.Screen = new() { Width = App.Current.Screen.Size.X, Height = App.Current.Screen.Size.Y, Dpi = KVQScreen.dpi };
        request.Attribution = new() { AppsFlyer = Source(SDK.AppsFlyer), Adjust = Source(SDK.Adjust) };
        request.InstalledApps = Try(CrossPromoHelper.InstalledApps) ?? [];
        request.CustomAttributes = server.CustomAttributes;
        request.InstallMode = Device.Current.InstallerName;
        request.BuildVariant = server.BuildVariant;
        request.RamCapacity = Try(MemoryPlugin.GetMemoryInfo)?.TotalMemoryMb ?? 0;
        return request;
    }

    static BaseInitCallRequest.SourceData Source(IAttribution from) =>
        new() { MediaSource = from.MediaSource, Campaign = from.Campaign, Raw = from.RawAttributionData };

    static T? Try<T>(Func<T> fact) where T : class
    {
        try
        {
            return fact();
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return null;
        }
    }

    static async Task<string?> TryAsync(Func<Task<string?>> fact)
    {
        try
        {
            return await fact();
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return null;
        }
    }
}
