/*
 * Reports the help centre and support actions of Zendesk as screen interactions: opening either
 * counts for the settings screen, sending a message for "Zendesk".
 */
using Halvark;

namespace Tiles;

public sealed class CustomZendeskAnalyticsDelegate : ZendeskDefaultAnalyticsDelegate
{
    public override void LogOpenHelpCenter() => TileGameAnalytics.LogScreenInteraction(TileGameAnalytics.SettingsName, "FAQ");

    public override void LogOpenSupport() => TileGameAnalytics.LogScreenInteraction(TileGameAnalytics.SettingsName, "support");

    public override void LogSendMessageToSupport() => TileGameAnalytics.LogScreenInteraction("Zendesk", "support_send");
}
