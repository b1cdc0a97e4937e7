using Engine;

namespace Tiles;

/// <summary>The look of a place: its land and scenery on the map, and its pictures elsewhere.</summary>
public sealed class ThemeAsset
{
    /// <summary>Under which a bundle holds it.</summary>
    public const string AssetName = "ThemeAsset";

    public string Name { get; init; } = AssetName;

    /// <summary>What stands on the land.</summary>
    public ITemplate<MapSegment>? SegmentPrefab { get; init; }

    /// <summary>Null: the usual one.</summary>
    public ITemplate<ThemeBackground>? BackgroundPrefab { get; init; }

    public Land Land { get; init; } = Land.Meadow;

    /// <summary>Behind the board.</summary>
    public Sprite? GameBackgroundSprite { get; init; }

    /// <summary>The photo of the place.</summary>
    public Sprite? ThumbnailSprite { get; init; }

    /// <summary>
    /// Out of a bundle, where it is written as {"type": "ThemeAsset", "land": "slope", "colors": ["#D9E08A", "#9CCF74"],
    /// "things": ["tree", "bush"], "landmarks": ["mill", "farm"], "background": "game", "thumbnail": "photo"}.
    /// </summary>
    public static ThemeAsset Read(DataReader reader)
    {
        var colors = reader.List("colors", member => reader.Color(member));
        var land = new Land(Land.BandOf(reader.Text("land")), colors.Count > 0 ? [.. colors] : Land.Meadow.Colors);
        return new()
        {
            Land = land,
            GameBackgroundSprite = reader.Sprite("background"),
            ThumbnailSprite = reader.Sprite("thumbnail"),
            SegmentPrefab = MapScenery.Create(land, reader.List("things", member => MapThings.Find(reader.Text(member))), reader.List("landmarks", reader.Sprite)),
        };
    }

    public bool IsValid() => GetErrors().Count == 0;

    /// <summary>What a downloaded theme lacks.</summary>
    public IReadOnlyList<string> GetErrors() =>
    [
        .. Name == AssetName ? [] : new[] { "Asset must be named ThemeAsset." },
        .. SegmentPrefab != null ? [] : new[] { "SegmentPrefab equals null." },
        .. GameBackgroundSprite != null ? [] : new[] { "GameBackgroundSprite equals null." },
        .. ThumbnailSprite != null ? [] : new[] { "ThumbnailSprite equals null." },
    ];
}
