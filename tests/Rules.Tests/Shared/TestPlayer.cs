namespace Tiles.Tests;

static class TestPlayer
{
    /// <summary>Completes sets first, then begins with the icon that has the most free tiles.</summary>
    public static Tile? Choose(IGame game)
    {
        var free = game.Board.IterateFromTopToBottom(tile => tile.IsSelectable).ToList();
        var hand = game.Hand.Tiles;
        return free.MaxBy(tile => 10 * hand.Count(held => IsEqual(held, tile)) + free.Count(other => IsEqual(other, tile)));
    }

    static bool IsEqual(Tile a, Tile b) => a.TileIcon == b.TileIcon && a.TileType == TileType.Match4 == (b.TileType == TileType.Match4);
}
