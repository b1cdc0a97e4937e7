using Engine;

namespace Tiles;

/// <summary>How a scrapbook looks: its pictures, its board, and the buttons and popup that lead to it.</summary>
public sealed class DailyChallengeAsset : IAssetBundleReportFullInfo
{
    /// <summary>Under which a bundle holds it.</summary>
    public const string NameForAssetInBundle = "DailyChallengeAsset";

    public string Name { get; init; } = NameForAssetInBundle;

    /// <summary>Behind the board.</summary>
    public Sprite? GameBackgroundSprite { get; init; }

    /// <summary>On the result screen.</summary>
    public Sprite? GameThumbnailSprite => GameBackgroundSprite;

    /// <summary>One for each picture, found by its name.</summary>
    public IReadOnlyList<Sprite?> PictureSprites { get; init; } = [];

    /// <summary>Announces the scrapbook. Null: the usual popup.</summary>
    public ITemplate<NewDailyChallengeMessageScreen>? DcPopupTheme { get; init; }

    /// <summary>On the map. Null: the usual button.</summary>
    public ITemplate<Component>? DcButton { get; init; }

    /// <summary>The same in the popups and on the scrapbook's own screen.</summary>
    public ITemplate<Component>? DcScrapbookButton { get; init; }

    /// <summary>
    /// Out of a bundle, where it is written as {"type": "DailyChallengeAsset", "background": "game",
    /// "pictures": ["harbour", "market"], "popup": "NewDailyChallenge", "button": "DcButton", "scrapbookButton": "DcScrapbookButton"}.
    /// </summary>
    public static DailyChallengeAsset Read(DataReader reader) => new()
    {
        GameBackgroundSprite = reader.Sprite("background"),
        PictureSprites = reader.List("pictures", reader.Sprite),
        DcPopupTheme = reader.Template<NewDailyChallengeMessageScreen>("popup"),
        DcButton = reader.Template<Component>("button"),
        DcScrapbookButton = reader.Template<Component>("scrapbookButton"),
    };

    public Sprite? GetPictureSprite(string? spriteId) => PictureSprites.FirstOrDefault(sprite => sprite != null && sprite.Name == spriteId);

    public AssetInfo GetAssetInfo()
    {
        var info = new AssetInfo();
        if (Name != NameForAssetInBundle) info.Errors.Add($"Asset must be named {NameForAssetInBundle}.");
        if (GameBackgroundSprite == null) info.Errors.AddRange(["GameBackgroundSprite equals null.", "GameThumbnailSprite equals null."]);
        if (PictureSprites.Count == 0) info.Errors.Add("There are no picture sprites.");
        for (var i = 0; i < PictureSprites.Count; i++)
        {
            if (PictureSprites[i] is { } sprite) info.Descriptions.Add($"PictureSprites #{i} name is '{sprite.Name}'.");
            else info.Errors.Add($"PictureSprites #{i} is null.");
        }

        if (DcPopupTheme == null) info.Warnings.Add("DcPopupTheme is null.");
        if (DcButton == null) info.Warnings.Add("DcButton is null.");
        if (DcScrapbookButton == null) info.Warnings.Add("DcScrapbookButton is null.");
        return info;
    }

    public object AssetInfo() => GetAssetInfo();

    public bool IsValid() => GetAssetInfo().Errors.Count == 0;
}
