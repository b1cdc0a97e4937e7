namespace Tiles;

/// <summary>A category of the journal with the photos that the player has.</summary>
public sealed class TileGameChapterCategory
{
    readonly CategoryConfig config;
    readonly List<string> completedChapters;

    public TileGameChapterCategory(CategoryConfig config, IEnumerable<string> completedChapters)
    {
        this.config = config;
        Themes = [.. (config.AssetBundlesInCategory ?? []).OfType<string>().Distinct()];
        this.completedChapters = [.. completedChapters.Intersect(Themes)];
    }

    public int Id => config.Id;

    /// <summary>A term.</summary>
    public string Name => config.LocalizationKey ?? "";

    public string AssetBundleId => config.AssetBundleCategory ?? "";

    public IReadOnlyList<string> Themes { get; }

    public int ChaptersCount => Themes.Count;

    /// <summary>By their themes, in the order of the map.</summary>
    public IReadOnlyList<string> CompletedChapters => completedChapters;

    public int CompletedChaptersCount => completedChapters.Count;

    public bool AllChaptersCompleted => CompletedChaptersCount == ChaptersCount;

    /// <summary>False when the photo of this chapter belongs elsewhere or is there already.</summary>
    public bool Complete(string theme)
    {
        if (!Themes.Contains(theme) || completedChapters.Contains(theme)) return false;
        completedChapters.Add(theme);
        return true;
    }
}
