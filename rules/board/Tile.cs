using Engine;

namespace Tiles;

/// <summary>
/// One tile of one game. It has no rules of its own: board, hand, power-ups and boosters change it, and its
/// events tell the views.
/// </summary>
public sealed class Tile
{
    const int WholeGoldenShell = 4;

    readonly MovesCounter movesCounter;
    HashSet<string>? blockReasons;
    List<Vector4Int>? aboveTilePositions;
    int hadTilesAboveAtTurn = -1;

    public Tile(Vector4Int position, int tileIcon, char tileType, TileSize tileSize, MovesCounter movesCounter)
    {
        this.movesCounter = movesCounter;
        Position = position;
        TileIcon = tileIcon;
        TileType = tileType;
        TileSize = tileSize;
    }

    public event Action<Tile>? HasTilesAboveChanged;
    public event Action<Tile>? StateChanged;
    public event Action<Tile>? IsDarkenedChanged;
    public event Action<Tile, bool>? IconChanged;
    public event Action<Tile>? GoldenTileViewChanged;
    public event Action<Tile, bool>? ChippingPhaseChanged;
    public event Action? IsTopTileOnStackChanged;
    public event Action<Tile>? CollectedByDestruction;

    public int TileIcon
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            IconChanged?.Invoke(this, AnimateTileIconChange);
        }
    }

    public bool AnimateTileIconChange { get; set; } = true;
    public char TileType { get; set; }
    public Vector4Int Position { get; set; }

    /// <summary>The last move into the hand was not a tap of the player.</summary>
    public bool IsMovedByMagicMatch { get; set; }

    public TileSize TileSize { get; }
    public bool IsGoldenTile { get; private set; }

    /// <summary>4 for a whole golden shell down to 0 for none.</summary>
    public int ChippingPhase { get; private set; }

    /// <summary>The next change of <see cref="State"/> is shown without a flight.</summary>
    public bool MoveImmediate { get; set; }

    /// <summary>The tile counts when the views work out how large the board is.</summary>
    public bool AffectsLevelBoundingBox { get; set; } = true;

    public TileStates State
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            StateChanged?.Invoke(this);
            MoveImmediate = false;
        }
    }

    public bool HasTilesAbove
    {
        get;
        private set
        {
            if (value == field) return;
            if (!value) hadTilesAboveAtTurn = movesCounter.MovesCount;
            field = value;
            HasTilesAboveChanged?.Invoke(this);
        }
    }

    /// <summary>The tile was covered, or still became free, in the current move.</summary>
    public bool HadTilesAboveLastMove => hadTilesAboveAtTurn >= 0 && hadTilesAboveAtTurn >= movesCounter.MovesCount;

    public int TilesAboveCount => aboveTilePositions?.Count ?? 0;
    public IReadOnlyList<Vector4Int>? AboveTilesPositions => aboveTilePositions;

    public bool IsDarkened
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            IsDarkenedChanged?.Invoke(this);
        }
    }

    /// <summary>The tile is the uppermost one left of its stack, or is in no stack.</summary>
    public bool IsTopTileOnStack
    {
        get;
        set
        {
            field = value;
            IsTopTileOnStackChanged?.Invoke();
        }
    } = true;

    public bool IsVisible => IsTopTileOnStack;
    public bool IsOnBoard => State == TileStates.OnBoard;
    public bool IsSelectable => !HasTilesAbove && IsOnBoard && IsTopTileOnStack;
    public bool IsInteractionBlocked => blockReasons is { Count: > 0 };

    public void AddTileAbove(Vector4Int tilePositionAbove)
    {
        aboveTilePositions ??= [];
        if (aboveTilePositions.Contains(tilePositionAbove))
        {
            Log.Error($"Tile {Position} already has tile above with position {tilePositionAbove}");
            return;
        }
        aboveTilePositions.Add(tilePositionAbove);
        hadTilesAboveAtTurn = movesCounter.MovesCount;
        HasTilesAbove = true;
    }

    public void RemoveTileAbove(Vector4Int tilePositionAbove)
    {
        if (aboveTilePositions == null) return;
        aboveTilePositions.Remove(tilePositionAbove);
        HasTilesAbove = aboveTilePositions.Count > 0;
    }

    /// <summary>Forgets every tile that lies on this one.</summary>
    public void ClearTilesAbove()
    {
        if (aboveTilePositions == null) return;
        aboveTilePositions.Clear();
        HasTilesAbove = false;
    }

    public void Block(string reason) => (blockReasons ??= []).Add(reason);

    public void Unblock(string reason) => blockReasons?.Remove(reason);

    public void SetGoldenTileEnabled(bool isEnabled) => IsGoldenTile = isEnabled;

    public void SetGoldenTileViewEnabled(bool isEnabled, int? chippingPhase = null)
    {
        GoldenTileViewChanged?.Invoke(this);
        SetChippingPhase(isEnabled ? chippingPhase ?? WholeGoldenShell : 0, shouldPlayChippingParticles: false);
    }

    public void SetChippingPhase(int newChippingPhase, bool shouldPlayChippingParticles)
    {
        ChippingPhase = newChippingPhase;
        ChippingPhaseChanged?.Invoke(this, shouldPlayChippingParticles);
    }

    public void InvokeCollectedByDestruction() => CollectedByDestruction?.Invoke(this);

    public bool IsOnSameStackAs(Tile tileToEvaluate) => (Int3)Position == (Int3)tileToEvaluate.Position;

    /// <summary>Takes the tile out of its game. The views keep hearing how it looks.</summary>
    public void Reset()
    {
        HasTilesAboveChanged = null;
        CollectedByDestruction = null;
        StateChanged = null;
        IsMovedByMagicMatch = false;
        IsGoldenTile = false;
        hadTilesAboveAtTurn = -1;
        ChippingPhase = 0;
        blockReasons?.Clear();
    }

    public override string ToString() =>
        $"Tile icon {TileIcon} at {Position} with StackDepth {Position.W} IsSelectable: {IsSelectable} State: {State} HasTilesAbove: {HasTilesAbove}";
}
