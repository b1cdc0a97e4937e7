/*
 * Builds the themes that need no download, once, when the class is initialised. Each Place call
 * joins a name, a land with its colours from the lower end to the upper one, the things that stand
 * on it and its landmark pictures. The name also selects the game and thumbnail pictures, so both
 * must exist under it.
 */
using Engine;
using static Tiles.MapThings;

namespace Tiles;

/// <summary>The places that come with the game. Chapters name them by their keys.</summary>
static class BuiltInThemes
{
    /// <summary>
    /// AssetBundlesThemeAssetsProvider reads such a list both by name and by index. Two equal names
    /// would make its ToDictionary throw, and moving or adding an entry changes which place stands
    /// in for a missing theme.
    /// </summary>
    public static readonly ThemeAssetsContainer All = new(
        [
            Place("harbour", Land.Of(Land.Slope, "#FFEFC0", "#F3EDA0", "#D2E58C", "#B4DC80"),
                [Cottage, Tree, Bush, Cypress, Bush],
                ["harbour-tower", "harbour-street", "harbour-market", "harbour-square", "harbour-hill"]),
            Place("mountains", Land.Of(Land.Slope, "#9FD08C", "#84C39C", "#74B7A2", "#7FB3B4", "#9CC3CC"),
                [Cows, Chalet, Rocks, Pine, Pine, Bush, Pine, Pine, Bush],
                ["mountains-hut", "mountains-peak", "mountains-tarn", "mountains-village", "mountains-range", "mountains-pasture", "mountains-wood"]),
            Place("oldtown", Land.Of(Land.Terrace, "#FFE6BC", "#FCD0A6", "#F3B998", "#E9A690", "#F0BFA4"),
                [Market, Cypress, Bush, Cottage, Tree],
                ["oldtown-tower", "oldtown-lane", "oldtown-fountain", "oldtown-yard", "oldtown-square"]),
            Place("islands", Land.Of(Land.Wave, "#8FE3DA", "#62D0D2", "#4BBFD0", "#58C6D4"),
                [Isle, Boat, Canoe, Boat],
                ["islands-palms", "islands-huts", "islands-beacon", "islands-reef", "islands-house", "islands-peak", "islands-boats"]),
            Place("lake", Land.Of(Land.Wave, "#8FD3D2", "#86BFD6", "#93B0DC", "#A9ABDF"),
                [Canoe, Swans, Boat, Boat],
                ["lake-house", "lake-swans", "lake-pines", "lake-hut", "lake-boats", "lake-islet"]),
            Place("country", Land.Of(Land.Slope, "#F0EE96", "#D2E47E", "#B3DA74", "#9CCF74"),
                [Hay, Sheep, Cottage, Tree, Cypress, Bush, Tree, Bush, Cypress, Tree],
                ["country-mill", "country-farm", "country-pond", "country-house", "country-trees", "country-harvest", "country-lane"]),
        ],
        ThemeBackground.Template);

    /// <summary>
    /// BackgroundPrefab stays null, so BackgroundsContainer takes the default template. IsValid
    /// would be false for these themes, since it demands the name ThemeAsset; the provider finds
    /// them by name before it gets to that check.
    /// </summary>
    static ThemeAsset Place(string name, Land land, Template<MapSegmentElement>[] things, string[] landmarks) => new()
    {
        Name = name,
        Land = land,
        GameBackgroundSprite = Sprite.Svg($"art/backgrounds/game-{name}", 1080, 1920),

        // Art is painted a little finer than its size. That is enough for photos, of which many are shown at once.
        ThumbnailSprite = Sprite.Svg($"art/backgrounds/thumb-{name}", 480, 461),
        SegmentPrefab = MapScenery.Create(land, things, [.. landmarks.Select(landmark => Sprite.Svg($"art/landmarks/{landmark}", 500, 340))]),
    };
}
