/*
 * Opens the support desk for the player or, where no desk is set, hands over to the support mail.
 * Both static entry points go through Open, which lets one desk window run at a time. The desk
 * receives Describe as a delegate, so credentials and custom fields are gathered when the desk
 * calls it, not when the window is requested. ParseCustomFields turns the game's named values into
 * the numbered ones of the desk.
 */
using System.Globalization;
using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>The support desk inside the game. Where there is none, players write a mail.</summary>
public sealed class ZendeskManager
{
    /// <summary>The player fills them, or the desk itself.</summary>
    static readonly HashSet<string> IgnoredFields = ["Subject", "Description", "Status", "Type", "Priority", "Group", "Assignee", "Title", "Category"];

    readonly ILogger logger = LoggerFactory.Default.GetLogger("KVQ", "Zendesk");

    public static ZendeskManager Current => App.Share<ZendeskManager>();

    public ISupportDesk? Desk { get; set; }

    public BaseZendeskDataProvider DataProvider { get; set; } = new();

    public ZendeskDefaultAnalyticsDelegate AnalyticsDelegate { get; set; } = new();

    public bool IsZendeskOpen { get; private set; }

    public static void OpenHelpCenter()
    {
        // Logged before Open looks for a desk, so the event also appears when a mail is written
        // instead or a window is already open.
        Current.AnalyticsDelegate.LogOpenHelpCenter();
        Current.Open(desk => desk.ShowHelpCenter(Current.Describe)).Forget();
    }

    public static void OpenSupport() => Current.Open(desk => desk.ShowNewRequest(Current.Describe)).Forget();

    /// <summary>The desk's export has a line for each field: its name and its number.</summary>
    public Dictionary<long, string> ParseCustomFields(string? lines, IReadOnlyDictionary<string, string> fields)
    {
        var values = new Dictionary<long, string>();
        if (lines == null) logger.Warning?.Log("Can't load custom fields csv file. Make sure that you download it from zendesk console and add to ZendeskSupportUI in prefab");
        foreach (var line in (lines ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            // A line needs two non-empty parts; further columns are ignored. With "Level,123" and
            // a field Level of "7", the result maps 123 to "7". If a number appears twice, the
            // later line wins.
            if (line.Split(',', StringSplitOptions.RemoveEmptyEntries) is not [var name, var number, ..] || IgnoredFields.Contains(name)) continue;
            if (!fields.TryGetValue(name, out var value)) logger.Warning?.Log($"Can't find field '{name}' in customFields dictionary'. Please check field name!");
            else if (long.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id)) values[id] = value;
        }

        return values;
    }

    SupportRequest Describe()
    {
        // Runs when the desk calls for the description, so a request started from the help center
        // is logged too, and a mail is not.
        AnalyticsDelegate.LogOpenSupport();

        // The desk knows players by name and mail together.
        var credentials = DataProvider.GetUserCredentials() is { UserName.Length: > 0, UserEmail.Length: > 0 } known ? known : default;
        return new(credentials, ParseCustomFields(App.Current.Content.Text("ZendeskFields"), DataProvider.GetFields()));
    }

    async Task Open(Func<ISupportDesk, Task> show)
    {
        if (Desk == null)
        {
            SupportConfig.Instance.SendEmailToSupport();
            return;
        }

        // A second call while a window is open ends silently. The flag falls in the finally block,
        // so a desk that fails does not block later calls.
        if (IsZendeskOpen) return;
        IsZendeskOpen = true;
        try
        {
            await show(Desk);
        }
        finally
        {
            IsZendeskOpen = false;
        }
    }
}
