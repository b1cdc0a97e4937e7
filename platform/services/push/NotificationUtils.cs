/*
 * Makes integer ids for notifications from the local time and a random offset.
 */
using System.Globalization;
using Engine;

namespace Halvark;

public static class NotificationUtils
{
    const int IdSpread = 10_000;

    public static int GetRandomNotificationId()
    {
        var time = App.Current.Clock.GetLocalNow().ToString("yyMMddHHmmssffffff", CultureInfo.InvariantCulture);
        // Unchecked, because a hash near int.MaxValue plus up to 9,999 wraps to a negative id.
        return unchecked((int)((uint)time.GetHashCode(StringComparison.Ordinal) & int.MaxValue) + App.Current.Random.Next(IdSpread));
    }
}
