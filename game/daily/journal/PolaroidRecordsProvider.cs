/*
 * Holds two lists of category ids, read from the preferences on first use and written back after
 * each change, so that news not yet shown outlasts a restart.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Keeps the journal's news until they were shown.</summary>
public sealed class PolaroidRecordsProvider
{
    const string JournalRecordsKey = "journal_records";

    /// <summary>
    /// Loaded once and then kept, so changes and saves work on the same object.
    /// </summary>
    public PolaroidManagerRecords Records => field ??= PreferencesEx.GetObject<PolaroidManagerRecords>(JournalRecordsKey) ?? new();

    public IReadOnlyList<int> CompletedCategories => Records.CompletedCategories;

    public IReadOnlyList<int> UnlockedCategories => Records.UnlockedCategories;

    public void AddCompletedCategory(int id) => Change(() => Records.CompletedCategories.Add(id));

    public void AddUnlockedCategory(int id) => Change(() => Records.UnlockedCategories.Add(id));

    /// <summary>
    /// Takes out one entry. If an id was added twice, the second stays.
    /// </summary>
    public void RemoveCompletedCategory(int id) => Change(() => Records.CompletedCategories.Remove(id));

    public void RemoveUnlockedCategory(int id) => Change(() => Records.UnlockedCategories.Remove(id));

    void Change(Action change)
    {
        change();
        PreferencesEx.SetObject(JournalRecordsKey, Records);
        App.Current.Preferences.Save();
    }
}
