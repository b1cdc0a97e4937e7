/*
 * Turns what the player does on the map's journal button, the journal, a category and a single
 * photo into analytics events. It holds no state: callers pass in the flags and counts, and each
 * method puts them into a payload and sends it through TileGameAnalytics or SDK.Analytics. Flags
 * go through Status and numbers through AnalyticsText.Of, so a value has the same form in
 * whichever event carries it.
 */
using Halvark;

namespace Tiles;

/// <summary>Tells how the player looks through the journal.</summary>
public static class PolaroidJournalAnalytics
{
    /// <summary>
    /// Sent under the map's name and not the journal's, because the journal is not open yet when
    /// its button is tapped.
    /// </summary>
    public static void LogJournalButtonClick(bool hasUnseenCategory, bool hasUnseenPolaroid, string source, int level) =>
        TileGameAnalytics.LogScreenInteraction(TileGameAnalytics.MapName, "journal", new Dictionary<string, object?>
        {
            ["category_status"] = Status(hasUnseenCategory),
            ["polaroid_status"] = Status(hasUnseenPolaroid),
            ["source"] = source,
            ["level"] = AnalyticsText.Of(level),
        });

    /// <param name="counts">How many categories are in each state, by the state's name.</param>
    public static void LogJournalScreenShown(int lastPlayedLevel, string? gameType, IEnumerable<KeyValuePair<string, int>> counts) =>
        SDK.Analytics.LogScreenShown(new Event
        {
            ScreenName = TileGameScreenNames.JournalScreen,
            ArgumentType = "level",
            ArgumentValue = AnalyticsText.Of(lastPlayedLevel),
            GameType = gameType,
            Subgame = SDK.Analytics.Subgame,
            Payload = counts.ToDictionary(count => count.Key, count => (object?)AnalyticsText.Of(count.Value)),
        });

    /// <summary>
    /// Belongs to the journal screen, where the tap happens. LogCategorySeen reports the category
    /// screen that shows the photos.
    /// </summary>
    public static void LogCategoryClick(int categoryId, bool hasUnseenCategory, bool hasUnseenPolaroid, int total, int unlocked) =>
        TileGameAnalytics.LogScreenInteraction(TileGameScreenNames.JournalScreen, "enter", new Dictionary<string, object?>
        {
            ["category_id"] = AnalyticsText.Of(categoryId),
            ["category_status"] = Status(hasUnseenCategory),
            ["polaroid_status"] = Status(hasUnseenPolaroid),
            ["polaroid_total"] = AnalyticsText.Of(total),
            ["polaroid_unlocked"] = AnalyticsText.Of(unlocked),
        });

    /// <summary>
    /// This and the next two differ only in the element's name. LogInJournal gives them the same
    /// screen and payload.
    /// </summary>
    public static void LogJournalCloseButton(bool hasUnseenCategory) => LogInJournal("close", hasUnseenCategory);

    public static void LogBackFromJournalScreen(bool hasUnseenCategory) => LogInJournal("back", hasUnseenCategory);

    public static void LogJournalScroll(bool hasUnseenCategory) => LogInJournal("scroll", hasUnseenCategory);

    /// <summary>
    /// Here the category's id is the argument of the screen, not part of the payload, and unseen is
    /// a number of photos, not the word that Status gives.
    /// </summary>
    public static void LogCategorySeen(int categoryId, int total, int unlocked, int unseen) =>
        SDK.Analytics.LogScreenShown(TileGameScreenNames.CategoryScreen, "category_id", AnalyticsText.Of(categoryId), new()
        {
            ["polaroid_total"] = AnalyticsText.Of(total),
            ["polaroid_unlocked"] = AnalyticsText.Of(unlocked),
            ["polaroid_unseen"] = AnalyticsText.Of(unseen),
        });

    /// <summary>
    /// The flag has to be read before the photo is marked as watched, or the event would say "seen"
    /// for a photo that was new.
    /// </summary>
    public static void LogPolaroidClick(bool unseen, string bundleId) => TileGameAnalytics.LogScreenInteraction(TileGameScreenNames.CategoryScreen, "enter", OfPhoto(unseen, bundleId));

    /// <summary>
    /// Carries no category id, and neither does the close event below. Only an earlier
    /// LogCategorySeen tells which category was left.
    /// </summary>
    public static void LogBackFromCategoryScreen() => TileGameAnalytics.LogScreenInteraction(TileGameScreenNames.CategoryScreen, "back");

    public static void LogCategoryScreenCloseButton() => TileGameAnalytics.LogScreenInteraction(TileGameScreenNames.CategoryScreen, "close");

    public static void LogPolaroidShown(string bundleId) => SDK.Analytics.LogScreenShown(TileGameScreenNames.PolaroidPanorama, "asset_bundle_id", bundleId);

    /// <summary>
    /// Fills in the event field by field: a scroll as the screen element, on the panorama, with the
    /// same photo payload as LogPolaroidClick.
    /// </summary>
    public static void LogPolaroidScroll(string bundleId, bool unseen) => SDK.Analytics.LogEvent(new Event
    {
        Name = TileGameAnalyticsEvents.ScreenInteraction,
        ArgumentType = "screen_element",
        ArgumentValue = "scroll",
        GameType = SDK.Analytics.GameType,
        ScreenName = TileGameScreenNames.PolaroidPanorama,
        Payload = OfPhoto(unseen, bundleId),
    });

    static void LogInJournal(string element, bool hasUnseenCategory) =>
        TileGameAnalytics.LogScreenInteraction(TileGameScreenNames.JournalScreen, element, new Dictionary<string, object?> { ["category_status"] = Status(hasUnseenCategory) });

    /// <summary>
    /// Shared by the click and the scroll, so that both describe a photo with the same keys.
    /// </summary>
    static Dictionary<string, object?> OfPhoto(bool unseen, string bundleId) => new() { ["polaroid_status"] = Status(unseen), ["asset_bundle_id"] = bundleId };

    /// <summary>
    /// These words are values in the reports. Changing one changes every status field that is sent
    /// from here.
    /// </summary>
    static string Status(bool unseen) => unseen ? "unseen" : "seen";
}
