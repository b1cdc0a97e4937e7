using Engine;

namespace Halvark;

/// <summary>Registers the push token at the maker's service whenever it or the permission has changed.</summary>
public sealed class PushTokenSender(PushNotificationsConfig config)
{
    PermissionStatus cachedPermissionStatus;
    string? cachedPushToken;

    public void SendPushToken(string? pushToken, PermissionStatus permissionStatus)
    {
        if ((pushToken, permissionStatus) == (cachedPushToken, cachedPermissionStatus)) return;
        (cachedPushToken, cachedPermissionStatus) = (pushToken, permissionStatus);
        // Whoever knows the whole token can write to the player.
        PushLogger.Log($"Send push token, token: {(pushToken == null ? "" : "***")}, permission status: {permissionStatus}");
        if (SDK.GameServer.Config is not { } server || !Uri.TryCreate(CommandLine.Get("pushurl") ?? config.GetUrl(server.Environment), UriKind.Absolute, out var url)) return;
        Submit(url, new()
        {
            AppId = server.AppId,
            InstallId = SDK.GameServer.InstallId,
            PushToken = pushToken,
            PermissionLevel = permissionStatus.ToString(),
            Os = Device.Current.OperatingSystem,
            BuildVariant = SDK.GameServer.BuildVariant,
        }).Forget();
    }

    static async Task Submit(Uri url, PushTokenRequest request)
    {
        // With another id after a kill it would be another installation.
        await App.Current.Preferences.WhenSaved();
        await new EngineHttpClient(url).SendAsync<GameServerEmptyResponse, GameServerErrorResponse>("/api/push_tokens/submit", HttpMethod.Post, request);
    }
}
