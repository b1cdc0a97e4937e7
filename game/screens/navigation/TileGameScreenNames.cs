/*
 * Gives the strings under which screens, popups and tutorials are told apart in analytics. Callers
 * pass a constant instead of typing the text, as BaseResultScreen does with GameEndLoseOptions
 * when it starts a revive. C# copies constants into the code that uses them, so an assembly built
 * against this one keeps the old text until it is rebuilt.
 */
namespace Tiles;

/// <summary>The names of screens in analytics.</summary>
public static class TileGameScreenNames
{
    /// <summary>
    /// Equal in value to Scrapbook below: what is reported under either constant lands under one
    /// name.
    /// </summary>
    public const string ScrapbookScreen = "Scrapbook";
    public const string ChestScreen = "Chest_Animation";
    public const string Scrapbook = "Scrapbook";
    public const string SagaMap = "Saga_Map";
    public const string Match4Tutorial = "Match_Four_Tutorial";
    public const string GoalsTutorial = "Goals_Tutorial";
    public const string TeleportingTutorial = "Teleporting_Tutorial";
    /// <summary>
    /// This value and the next two begin with "Tutorial_", while the three above end in
    /// "_Tutorial"; a search by text has to know both forms.
    /// </summary>
    public const string UndoTutorial = "Tutorial_Undo";
    public const string MagicMatchTutorial = "Tutorial_MagicMatch";
    public const string ShuffleTutorial = "Tutorial_Shuffle";
    public const string AllLevelsCompleted = "All_Levels_Completed";
    public const string DailyChallengeUnlocked = "Daily_Challenge_Unlocked";
    public const string DailyChallengeNewScrapbook = "Daily_Challenge_New_Scrapbook";
    public const string DailyChallengeReminder = "Daily_Challenge_Reminder";
    public const string NewLevelsDownloading = "New_Levels_Downloading";
    public const string DailyGift = "Daily_Gift";
    public const string SoftUpdatePopup = "Soft_Update_Popup";
    public const string SoftUpdateReward = "Soft_Update_Reward";
    public const string ForcedUpdatePopup = "Forced_Update_Popup";
    public const string ForcedUpdateReward = "Forced_Update_Reward";
    public const string PolaroidUnlocked = "Polaroid_Unlocked";
    public const string JournalScreen = "Journal";
    public const string CategoryScreen = "Category";
    public const string PolaroidPanorama = "Polaroid_Panorama";
    public const string TilesUnlockedOverlay = "New_Tiles_Overlay";
    public const string GameEndWinOptions = "Game_End_Win_Options";
    public const string GameEndLoseOptions = "Game_End_Lose_Options";
    public const string CoinsForWinsScreen = "Coins_For_Wins";
    public const string CoinsForWinsScreenDefault = "Coins_For_Wins_Default";
    public const string CoinsForWinsScreenTimer = "Coins_For_Wins_Timer";
}
