namespace Tiles;

/// <summary>Completes a set of three, covered tiles included.</summary>
public sealed class PowerUpMagicMatch : BasePowerUp
{
    /// <summary>
    /// Tiles in the hand, uncovered and covered ones, in the order they are tried: covered tiles are a help, and
    /// what the player could do by tapping comes last.
    /// </summary>
    static readonly (int inHand, int selectable, int invisible)[] MatchConfigurations =
        [(2, 0, 1), (1, 1, 1), (1, 0, 2), (1, 2, 0), (0, 2, 1), (0, 1, 2), (0, 0, 3), (0, 3, 0), (2, 1, 0)];

    readonly SortedDictionary<int, MagicMatchGroup> tileGroups = [];
    readonly List<Tile> tilesToMove = [];
    readonly HashSet<Tile> tilesMatching = [];

    public PowerUpMagicMatch(PowerUpServices services, IGameProcess gameProcess)
        : base(services, PowerUpKinds.MagicMatch)
    {
        services.GameEvents.TileAnimationCompletedMatch += OnTileAnimationCompletedMatch;
        gameProcess.GameStopped += _ => tilesMatching.Clear();
    }

    /// <summary>The tiles that are being moved into the hand, while they are.</summary>
    public IReadOnlyList<Tile> TilesToMove => tilesToMove;

    public override bool CanUse() => TryFindTiles([]);

    protected override bool UseInternal()
    {
        if (!TryFindTiles(tilesToMove)) return false;
        tilesMatching.UnionWith(tilesToMove);
        foreach (var tile in tilesToMove)
            GameModel.Game!.MoveToHand(tile, ignoreTilesAbove: true, clickedByPlayer: false, moveImmediate: false);
        tilesToMove.Clear();
        return true;
    }

    bool TryFindTiles(List<Tile> tiles)
    {
        if (!base.CanUse() || Board.IsEmpty) return false;
        foreach (var group in tileGroups.Values) group.Clear();
        foreach (var tile in Hand.Tiles) AddToGroup(tile);
        foreach (var tile in Board) AddToGroup(tile);

        // Groups of the same layer keep the order of their icons, so that a game can be repeated.
        var groups = tileGroups.Values.Where(group => group.HasTiles).OrderByDescending(group => group.GetMaxLayer()).ToList();
        return MatchConfigurations.Any(counts => groups.Exists(group => group.TryMatch(counts, tiles)));
    }

    void AddToGroup(Tile tile)
    {
        if (!TileType.IsTileIconSupported(tile.TileType)) return;
        if (!tileGroups.TryGetValue(tile.TileIcon, out var group)) tileGroups.Add(tile.TileIcon, group = new());
        group.AddTile(tile);
    }

    void OnTileAnimationCompletedMatch(Tile tile)
    {
        tilesMatching.Remove(tile);
        if (tilesMatching.Count == 0) Complete();
    }
}
