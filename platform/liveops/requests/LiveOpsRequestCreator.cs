/*
 * Fills a LiveOpsRequest from the user, the device and the clock. Handlers call Create again for
 * each attempt, so a retry takes the attributes pending by then.
 */
using System.Globalization;
using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Makes each request anew, so that it tells what is true now.</summary>
sealed class LiveOpsRequestCreator(LiveOpsUser user, string? appId)
{
    /// <summary>
    /// Read once, at construction; two hours ahead of UTC gives "02:00:00".
    /// </summary>
    readonly string utcOffset = App.Current.Clock.GetLocalNow().Offset.ToString("c", CultureInfo.InvariantCulture);

    public LiveOpsRequest Create() => new()
    {
        AppId = appId,
        InstallId = user.InstallId,
        UserId = user.UserId,
        AppVersion = Device.Current.AppVersion,
        Attributes = user.PendingAttributes,
        LanguageCode = LanguageCode.Get(),
        UtcOffset = utcOffset,
        DeviceId = Device.Current.UniqueIdentifier,
    };
}
