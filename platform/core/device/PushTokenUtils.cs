using Engine;

namespace Halvark;

public static class PushTokenUtils
{
    /// <summary>Waits one second for each attempt; null when no token came.</summary>
    public static async Task<string?> GetAndroidPushToken(int attemptsCount)
    {
        var request = Plugins.Ask<string>("com.halvark.PushTokenUtils", "getPushToken");
        await Task.WhenAny(request, Wait.Seconds(attemptsCount).AsTask());
        return attemptsCount > 0 && request.IsCompleted && await request is { Length: > 0 } token ? token : null;
    }
}
