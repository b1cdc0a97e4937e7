using Engine;

namespace Tiles;

/// <summary>The journal that collects the photos of finished places. It opens with its first set of categories.</summary>
public sealed class TileGameCategorySetManager
{
    /// <summary>Until then the photos stay on the map.</summary>
    public static bool PolaroidsJournalEnabled =>
        TileGameConfig.PolaroidsJournalConfig is { Enabled: true } && IsCategorySetLoaded && !string.IsNullOrEmpty(TileGameConfig.CategorySetConfig?.Url);

    public static bool IsCategorySetLoaded { get => Shared.IsCategorySetLoaded; set => Shared.IsCategorySetLoaded = value; }

    /// <summary>The player has seen a photo go into the journal.</summary>
    public static bool PolaroidFtueShown { get => Shared.FtueShown; set => Shared.FtueShown.Value = value; }

    static State Shared => App.Share<State>();

    sealed class State
    {
        public PreferenceValueBool FtueShown { get; } = new("chapter_completed_ftue_showed");

        public bool IsCategorySetLoaded { get; set; }
    }
}
