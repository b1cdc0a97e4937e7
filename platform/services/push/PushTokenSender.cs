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
        new EngineHttpClient(url).SendAsync<GameServerEmptyResponse, GameServerErrorResponse>("/api/push_tokens/submit", HttpMethod.Post, new PushTokenRequest
        {
            AppId = server.AppId,
            InstallId = SDK.GameServer.InstallId,
            PushToken = pushToken,
            PermissionLevel = permissionStatus.ToString(),
            Os = Device.Current.OperatingSystem,
            BuildVariant = SDK.GameServer.BuildVariant,
        }).Forget();
    }
}
