/*
 * Keeps a seen flag for each category and each photo in it, and one for the journal as a whole,
 * with the preferences as their store. Two events of the set manager drive it: a finished place
 * turns its entries unseen, and a refresh gives new categories and photos an entry. Callers read
 * the state through the Is and Has members, and report what was looked at through
 * OnJournalScreenOpened and SetCategoryWatchedState.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Knows which parts of the journal the player has not looked at yet.</summary>
public sealed class JournalUnseenStateHandler
{
    const string CategoriesWatchedKey = "categories_watched";
    const string PolaroidsWatchedKey = "polaroids_watched";

    readonly TileGameCategorySetManager categorySetManager;
    readonly PreferenceValueBool journalWatched = new("journal_watched");
    readonly PreferenceValueBool userGotJournal = new("user_got_journal");

    /// <summary>True for what was seen, and so is all that has no entry.</summary>
    readonly Dictionary<int, bool> categories = PreferencesEx.GetObject<Dictionary<int, bool>>(CategoriesWatchedKey) ?? [];
    readonly Dictionary<string, bool> polaroids = PreferencesEx.GetObject<Dictionary<string, bool>>(PolaroidsWatchedKey) ?? [];

    public JournalUnseenStateHandler(TileGameCategorySetManager categorySetManager)
    {
        this.categorySetManager = categorySetManager;
        categorySetManager.ChapterPassed += OnChapterPassed;
        categorySetManager.CategoriesRefreshed += OnCategoriesRefreshed;
    }

    /// <summary>Something is new since the journal was last opened.</summary>
    public bool IsJournalUnseen => !journalWatched;

    public bool HasUnseenCategory => categories.ContainsValue(false);

    public bool HasUnseenPolaroid => polaroids.ContainsValue(false);

    public bool IsCategoryUnseen(int categoryId) => !categories.GetValueOrDefault(categoryId, true);

    /// <summary>
    /// A photo without an entry counts as seen, so only a stored false makes it unseen.
    /// </summary>
    public bool IsPolaroidUnseen(int categoryId, string theme) => !polaroids.GetValueOrDefault(GetPolaroidKey(categoryId, theme), true);

    /// <summary>
    /// Clears the journal's own flag alone. Categories and photos stay unseen until
    /// SetCategoryWatchedState is called for them.
    /// </summary>
    public void OnJournalScreenOpened() => journalWatched.Value = true;

    /// <summary>With all photos of the category.</summary>
    public void SetCategoryWatchedState(int categoryId, bool watched)
    {
        categories[categoryId] = watched;
        // The prefix ends in the underscore, so category 1 matches "1_beach" but not "12_beach".
        // The keys are copied first because the loop writes to the dictionary they come from.
        foreach (var key in polaroids.Keys.Where(key => key.StartsWith(GetPolaroidKey(categoryId, ""), StringComparison.Ordinal)).ToList()) polaroids[key] = watched;
        Save();
    }

    /// <summary>All is new.</summary>
    public void Reset()
    {
        foreach (var id in categories.Keys.ToList()) categories[id] = false;
        foreach (var key in polaroids.Keys.ToList()) polaroids[key] = false;
        journalWatched.Value = false;
        Save();
    }

    /// <summary>
    /// These keys are stored, so the number is written the same way whatever the device's language.
    /// </summary>
    static string GetPolaroidKey(int categoryId, string theme) => FormattableString.Invariant($"{categoryId}_{theme}");

    void OnCategoriesRefreshed()
    {
        // Without the set nobody knows which categories are gone.
        if (!TileGameCategorySetManager.IsCategorySetLoaded || categorySetManager.Categories is not { } current) return;
        foreach (var category in current)
        {
            if (categories.TryAdd(category.Id, true)) journalWatched.Value = true;
            // TryAdd leaves an existing flag alone, so an unseen photo stays unseen through a
            // refresh.
            foreach (var theme in category.Themes) polaroids.TryAdd(GetPolaroidKey(category.Id, theme), true);
        }

        foreach (var gone in categories.Keys.Except(current.Select(category => category.Id)).ToList()) categories.Remove(gone);
        Save();
        // Past this point the code runs once per player: the first refresh with the journal
        // enabled marks everything as new. It comes after the entries were added, so that Reset
        // reaches them too.
        if (!TileGameCategorySetManager.PolaroidsJournalEnabled || userGotJournal) return;
        Reset();
        userGotJournal.Value = true;
    }

    /// <summary>
    /// The event arrives before the categories take in the photo, so the match is on Themes and not
    /// on CompletedChapters. A theme that is in two categories makes both unseen.
    /// </summary>
    void OnChapterPassed(string theme)
    {
        journalWatched.Value = false;
        foreach (var category in (categorySetManager.Categories ?? []).Where(category => category.Themes.Contains(theme)))
            (categories[category.Id], polaroids[GetPolaroidKey(category.Id, theme)]) = (false, false);
        Save();
    }

    void Save()
    {
        PreferencesEx.SetObject(CategoriesWatchedKey, categories);
        App.Current.Preferences.Set(PolaroidsWatchedKey, JSON.Serialize(polaroids, pretty: true));
        App.Current.Preferences.Save();
    }
}
