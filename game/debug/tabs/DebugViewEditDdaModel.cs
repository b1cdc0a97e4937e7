/*
 * Edits the usage counts that the journal keeps for each level. GetView makes the input fields and
 * ShowLevel fills them for one level; from then on an edit of any count writes all of them back
 * for the level in currentLevelNumber. The fields and that number must therefore change together,
 * which is why moving to another level goes through ShowLevel.
 */
using System.Globalization;
using Engine;
using Halvark.UI;
using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>Changes how much help the player has needed in a level, on which the next difficulty depends.</summary>
public sealed class DebugViewEditDdaModel(
    IGameModel gameModel,
    LevelUsageJournal journal,
    NavigationContainer navigationContainer,
    IRecords records,
    ITileGameChapterLevelManager chapterLevelManager) : IDebugViewModel
{
    /// <summary>As it was at the first look: the model lives as long as the application.</summary>
    readonly GameTypeFlowHelper? gameTypeFlowHelper = gameModel.TypeFlowHelper;

    InputField level = new();
    /// <summary>
    /// In the order retries, undo, magic match, shuffle, revives, on which SetUsageFields and
    /// SetLevelUsageData rely.
    /// </summary>
    InputField[] usages = [];
    int currentLevelNumber = 1;

    public DebugViewTabOrder TabOrder => DebugViewTabOrder.EditDda;

    public bool IsOnlyDebugMode => true;

    public string TabName => "Edit DDA";

    /// <summary>
    /// Without a flow helper the comparison holds, and the tab is shown.
    /// </summary>
    public bool ShouldShow => gameTypeFlowHelper?.GameTypeFlow != GameTypeFlow.SagaRandom;

    public IReadOnlyList<IElementModel> GetView()
    {
        // The level being played, else the highest one won, but at least 1: with neither, 0 and 0
        // give 1.
        var start = Math.Max(gameModel.LevelNumber >= 1 ? gameModel.LevelNumber : records.MaxLevelNumberWon, 1);
        level = Lines.Number("Level #", start, OnChangeUsageInfoLevel);
        usages = [.. ((string[])["Retries", "Undo", "Magic Match", "Shuffle", "Revive"]).Select(name => Lines.Number(name, 0, (string _) => SetLevelUsageData()))];
        // Must come after both assignments above, since it writes into the new fields.
        ShowLevel(start);
        return
        [
            level,
            Lines.Button("Next", () => Go(currentLevelNumber + 1)),
            Lines.Button("Previous", () => Go(currentLevelNumber - 1)),
            .. usages,
            Lines.Button("Clear this level", OnClearLevelUsageData),
            Lines.Button("Clear all levels", () => OnClearJournal().Forget()),
        ];
    }

    /// <summary>
    /// Accepts digits with an optional sign, without spaces or separators. Anything else, an
    /// overflow included, gives null, and callers reject negative numbers themselves.
    /// </summary>
    static int? Read(string text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : null;

    /// <summary>
    /// A number that cannot be read or has no level leads to level 1, whereas Go stays where it is.
    /// </summary>
    void OnChangeUsageInfoLevel(string levelNumberText) =>
        ShowLevel(Read(levelNumberText) is >= 1 and var number && chapterLevelManager.DoesLevelExist(number) ? number : 1);

    void Go(int levelNumber)
    {
        if (levelNumber >= 1 && chapterLevelManager.DoesLevelExist(levelNumber)) ShowLevel(levelNumber);
    }

    void ShowLevel(int levelNumber)
    {
        currentLevelNumber = levelNumber;
        level.Text = levelNumber.ToString(CultureInfo.InvariantCulture);
        // A level that was never recorded gets an entry just by being looked at, so there is a
        // value to show.
        var usage = journal.GetLevelUsageData(levelNumber, createIfMissing: true)!;
        SetUsageFields(usage.RetryUsage, usage.UndoUsage, usage.MagicMatchUsage, usage.ShuffleUsage, usage.RevivesUsage);
    }

    void SetUsageFields(params int[] counts)
    {
        foreach (var (field, count) in usages.Zip(counts)) field.Text = count.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>All five or none.</summary>
    void SetLevelUsageData()
    {
        var counts = usages.Select(field => Read(field.Text)).ToArray();
        // A comparison with null is false, so one empty or unreadable field stops the write just
        // as a negative one does, and the journal keeps its former counts.
        if (!counts.All(count => count >= 0)) return;
        journal.SetLevelUsageData(currentLevelNumber, new()
        {
            RetryUsage = counts[0]!.Value,
            UndoUsage = counts[1]!.Value,
            MagicMatchUsage = counts[2]!.Value,
            ShuffleUsage = counts[3]!.Value,
            RevivesUsage = counts[4]!.Value,
        });
    }

    void OnClearLevelUsageData()
    {
        // Changes the fields first, because the save reads its counts from them.
        SetUsageFields(0, 0, 0, 0, 0);
        SetLevelUsageData();
    }

    async Task OnClearJournal()
    {
        await navigationContainer.SceneNavigation!.ShowPopup<SimplePopup>(new()
        {
            Title = "Erase all data?",
            Message = "This action will erase all levels usage data to 0.",
            NoButtonText = "Cancel",
            YesButtonAction = () =>
            {
                journal.ClearJournal();
                // The journal is empty by now, but the fields still show the old counts; this sets
                // them to 0 and stores a zero entry for the level in view.
                OnClearLevelUsageData();
            },
        });
    }
}
