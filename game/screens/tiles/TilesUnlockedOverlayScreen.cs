/*
 * Builds a popup with six tiles whose pictures are chosen only when the screen loads. The template
 * calls Slot for each tile, and Slot keeps the tile's still empty icon image in tileIcons.
 * OnScreenLoaded then pairs these images with the shuffled pictures of the new chapter and lets
 * the tiles pop up. Closing the popup lets TilesUnlockedOverlayFlow go on, which awaits its close
 * task.
 */
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Shows some of the new tiles, which pop up one after another.</summary>
public sealed class TilesUnlockedOverlayScreen : UIScreen<TilesUnlockedOverlayIntent>
{
    public const int Slots = 6;

    const int Columns = 3;
    const float TileScale = 1.7f;
    const float PopSeconds = 0.3f;
    const float SecondsBetween = 0.09f;

    public static readonly Template<TilesUnlockedOverlayScreen> Template = new(screen => PopupFrame.Build(
        screen,
        new(960, 980),
        PopupFrame.Title("tiles_unlocked/title"),
        null,
        new("Rays") { Box = { Size = new(900, 900), Position = new(0, 70) }, Components = [new Image { Sprite = Art.Rays, Color = Inks.Sun.WithAlpha(0.3f) }] },
        new("Tiles") { Box = { Position = new(0, 80) }, Children = [.. screen.tiles = [.. Enumerable.Range(0, Slots).Select(screen.Slot)]] },
        Pieces.TextButton(ButtonStyle.Green, new(480, 160), 64, "tiles_unlocked/collect", screen.OnCloseButtonClick).At(Anchors.Bottom, 0, 80)));

    readonly List<Image> tileIcons = [];
    SceneObject[] tiles = [];

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        // The pictures wrap around at the end of the list: with 40 icons and an offset of 38 they
        // are 38, 39, 0, 1, 2 and 3.
        var icons = Enumerable.Range(Intent.IconsOffset, Slots).Select(icon => TileArt.Icons[icon % TileArt.Icons.Count]).ToArray();
        App.Current.Random.Shuffle(icons);
        foreach (var (slot, icon) in tileIcons.Zip(icons)) slot.Sprite = icon;
        for (var i = 0; i < tiles.Length; i++)
        {
            // Hidden until its delay is over. The last of six starts after 0.2 + 5 * 0.09 = 0.65
            // seconds and is done at 0.95.
            tiles[i].Scale = new(0);
            tiles[i].ScaleTo(TileScale, PopSeconds).Delay(0.2f + i * SecondsBetween).Ease(Ease.OutBack);
        }

        SDK.Analytics.LogScreenShown(TileGameScreenNames.TilesUnlockedOverlay, "level", AnalyticsText.Of(Intent.Level));
    }

    SceneObject Slot(int index)
    {
        var icon = new Image();
        tileIcons.Add(icon);
        // Three to a row around the middle: slot 0 lies at (-240, 120), slot 5 at (240, -140).
        return new("Tile")
        {
            Box = { Position = new((index % Columns - 1) * 240, 120 - index / Columns * 260) },
            Children =
            [
                new("Body") { Box = { Size = TileArt.BodySize, Pivot = TileArt.FaceCenter }, Components = [new Image { Sprite = TileArt.Body }] },
                new("Icon") { Box = { Size = new(96, 96) }, Components = [icon] },
            ],
        };
    }

    void OnCloseButtonClick()
    {
        TileGameAnalytics.LogScreenInteraction(TileGameScreenNames.TilesUnlockedOverlay, "collect");
        Close();
    }
}
