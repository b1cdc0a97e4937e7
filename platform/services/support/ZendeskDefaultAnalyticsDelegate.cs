/*
 * Reports steps towards support as "Screen_Interaction" events, which differ only in element and
 * screen name; each step can be overridden by itself.
 */
namespace Halvark;

/// <summary>Tells that the player looks for help.</summary>
public class ZendeskDefaultAnalyticsDelegate
{
    public virtual void LogOpenHelpCenter() => Log("FAQ", "Settings");

    public virtual void LogOpenSupport() => Log("support", "Settings");

    public virtual void LogSendMessageToSupport() => Log("support_send", "ZenDesk");

    static void Log(string element, string screenName) => SDK.Analytics.LogEvent("Screen_Interaction", "screen_element", element, null, screenName);
}
