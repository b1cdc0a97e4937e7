using Halvark;

namespace Tiles;

/// <summary>The system's question whether notifications are welcome, told to the analytics.</summary>
public sealed class TileGamePushNotificationsPopup : PushNotificationsPopup
{
    public override Task Show(string source)
    {
        TileGameAnalytics.LogPopupShown(Name, "native", source);
        return base.Show(source);
    }
}
