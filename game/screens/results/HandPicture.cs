/*
 * Draws the hand as a row of seven slots with a cap at each end, and puts the tiles of the game
 * into it. Create builds the empty row; Show reads the hand from the game model and adds the
 * tiles. Show adds without clearing, so it is meant to be called once.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The full hand of a lost game. Those tiles are marked that a revive would put back.</summary>
sealed class HandPicture : Component
{
    const int Slots = 7;
    const int MarkedTiles = 3;
    const float TileScale = 0.97f;
    const float TileHeight = 10;

    readonly SceneObject pictures = new("Tiles");
    [Service] readonly IGameModel gameModel = null!;

    public static HandPicture Create()
    {
        var picture = new HandPicture();
        _ = new SceneObject("Hand")
        {
            Box = { Size = new(Slots * HandArt.SlotSize.X, HandArt.SlotSize.Y) },
            Components = [picture],
            Children = [Cap(-1), .. Enumerable.Range(0, Slots).Select(slot => Part(HandArt.Slot, HandArt.SlotSize, PlaceOf(slot))), Cap(1), picture.pictures],
        };
        return picture;

        static SceneObject Cap(int side)
        {
            // Half the row plus half a cap, less 1, so each cap overlaps the outer slot by one
            // unit. The right one is the same sprite turned round.
            var cap = Part(HandArt.SlotCap, HandArt.CapSize, new(side * (Slots * HandArt.SlotSize.X + HandArt.CapSize.X - 2) / 2, 0));
            if (side > 0) cap.Degrees = new(0, 0, 180);
            return cap;
        }
    }

    public void Show()
    {
        // Without a game the row stays empty.
        if (gameModel.Game?.Hand.Tiles is not { } tiles) return;
        // Taken from the hand's own order, before the grouping below mixes newer tiles with older
        // ones.
        var newest = tiles.TakeLast(MarkedTiles).ToArray();

        // As in the hand itself: equal ones side by side.
        var slots = tiles.GroupBy(tile => tile.TileIcon).SelectMany(set => set).Index();
        // Icons A, B, A, C take the slots as A, A, B, C. False sorts before true, so the marked
        // tiles are added last, though each keeps its slot.
        foreach (var (slot, tile) in slots.OrderBy(it => newest.Contains(it.Item)))
        {
            var picture = new SceneObject("Tile") { Box = { Position = PlaceOf(slot) + new Vector2(0, TileHeight) }, Scale = new(TileScale) };
            if (newest.Contains(tile)) picture.Add(Part(Art.TileFrame, Art.TileFrame.Size, default));
            picture.Add(TilePicture.Create(TileArt.BodyOf(tile.TileType), gameModel.TypeHelper!.TileIconProvider.GetIcon(tile)));
            pictures.Add(picture);
        }
    }

    /// <summary>
    /// Counts from the middle of the row: slot 0 lies three widths to the left, slot 3 at 0, slot 6
    /// three widths to the right.
    /// </summary>
    static Vector2 PlaceOf(int slot) => new((slot - (Slots - 1) / 2f) * HandArt.SlotSize.X, 0);

    static SceneObject Part(Sprite sprite, Vector2 size, Vector2 position) =>
        new(sprite.Name) { Box = { Size = size, Position = position }, Components = [new Image { Sprite = sprite }] };
}
