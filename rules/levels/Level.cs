/*
 * Keeps tile counts, icon shares and support flags in step with the cells. A changed letter
 * travels from the cell through its layer to OnTileTypeChanged, which corrects the counts, deals
 * the tiles out to the icons again, refreshes the cells above and then tells the level's own
 * listeners. AddLayer and RemoveLastLayer attach and detach the handlers this depends on. In
 * LevelDetails, the icon count drives the list of icons, while the layer count bounds ActiveLayer.
 */
using Engine;

namespace Tiles;

/// <summary>
/// The description of one puzzle: layers of cells from the bottom up, and how many tiles carry each icon.
/// It keeps its counts and flags right while it is edited; play only reads it.
/// </summary>
public sealed class Level
{
    readonly List<Layer> layers = [];
    readonly List<LevelTileIcon> tileIcons = [];
    readonly Dictionary<char, int> cellsCountByType = new()
    {
        [TileType.ClassicTile] = 0,
        [TileType.Match4] = 0,
        [TileType.Teleporting] = 0,
        [TileType.Stack] = 0,
    };

    public Level()
    {
        // The detail starts at 0, so there are no icons until its value is first set; from then on
        // the list follows it.
        LevelDetails.TileIconsCount.ValueChanged += SetTileIconsCount;
    }

    public event Action<Layer>? LayerRemoving;
    public event Action<int>? ActiveLayerChanged;
    public event Action<char, int>? TilesCountChanged;
    public event Action<LevelTileIcon>? NewTileIcon;
    public event Action<LevelTileIcon>? TileIconRemoved;
    public event Action<char, Cell>? TileTypeChanged;
    public event Action<Cell>? CellHasTileBelowChanged;
    public event Action<(Cell cell, Int3 oldPosition)[]>? CellPositionsChanged;
    public event Action? InsertLayersHandled;

    public LevelDetails LevelDetails { get; } = new();
    public IReadOnlyList<Layer> Layers => layers;
    public IReadOnlyList<LevelTileIcon> TileIcons => tileIcons;
    public int Id { get; set; } = -1;
    public int BankId { get; set; } = -1;
    public string? Hash { get; set; }
    public int[] Seeds { get; set; } = [];
    public bool IsTutorial { get; set; }
    public GoalsSchema? GoalsSchema { get; set; }
    public TeleportingTilesSchema? TeleportingTilesSchema { get; set; }

    /// <summary>The level was read completely and can be played.</summary>
    public bool IsValid { get; set; }

    /// <summary>The level was changed since it was read.</summary>
    public bool IsDirty { get; set; } = true;

    public LevelCustomDataTeleportingTiles? CustomDataTeleportingTiles { get; set; }
    public LevelCustomDataStackTiles CustomDataStackTiles { get; set; } = new();

    public string? Name
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            IsDirty = true;
        }
    }

    public string Type
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            IsDirty = true;
        }
    } = LevelType.Classic;

    /// <summary>The layer that is being edited, -1 while there is none.</summary>
    public int ActiveLayer
    {
        get;
        set
        {
            // The upper limit comes from the LayersCount detail, not from the layers held. With a
            // detail of 5, a value of 7 becomes 4 and -3 becomes 0.
            var lowest = LevelDetails.LayersCount.Min - 1;
            var active = value < lowest ? lowest : Math.Min(value, LevelDetails.LayersCount.Value - 1);
            if (active == field) return;
            // UpdateLayerStates reads this property, so the new value has to be stored first;
            // listeners then find the states already updated.
            field = active;
            UpdateLayerStates();
            ActiveLayerChanged?.Invoke(active);
        }
    } = -1;

    public Cell? this[Int3 position] =>
        position.Z >= 0 && position.Z < layers.Count ? layers[position.Z][position] : null;

    /// <summary>Layers take turns: odd ones are smaller and lie half a cell further right and up.</summary>
    public static (int width, int height) GetLayerDimensions(int index) => index.IsEven() ? (8, 10) : (7, 9);

    public static LayerStates GetLayerState(int layerIndex, int activeLayerIndex) => (layerIndex - activeLayerIndex) switch
    {
        0 => LayerStates.Active,
        -1 => LayerStates.BelowActive,
        1 => LayerStates.AboveActive,
        _ => LayerStates.Inactive,
    };

    public int CountCellsOfType(char tileType) => cellsCountByType.GetValueOrDefault(tileType);

    public int CountCellsSupportingTileIcons() => TileType.TypesSupportingTileIcons.Sum(CountCellsOfType);

    public int CountNonEmptyCells() => IterateFromTopToBottom(cell => cell.HasAnyTile).Count();

    public IEnumerable<Cell> IterateFromTopToBottom(Predicate<Cell>? filter = null)
    {
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            foreach (var cell in layers[i].Cells)
            {
                if (filter == null || filter(cell)) yield return cell;
            }
        }
    }

    /// <summary>The width of the occupied part in cells.</summary>
    public float GetWidth()
    {
        // Odd layers lie half a cell to the right: tiles in column 0 of layer 0 and column 6 of
        // layer 1 give 6.5 - 0 + 1 = 7.5.
        var columns = IterateFromTopToBottom(cell => cell.HasAnyTile)
            .Select(cell => cell.Position.X + (cell.Position.Z.IsEven() ? 0 : 0.5f))
            .ToList();
        return columns.Count == 0 ? 0 : columns.Max() - columns.Min() + 1;
    }

    public bool HasTileBelow(Int3 position)
    {
        // The bottom layer has nothing under it and counts as supported. Higher up, one tile among
        // the four positions is enough, and positions outside the grid are passed over.
        if (position.Z == 0) return true;
        Span<Vector4Int> positionsBelow = stackalloc Vector4Int[4];
        TilePositionProvider.FillPositionsBelow(position, positionsBelow);
        foreach (var below in positionsBelow)
        {
            if (this[(Int3)below] is { HasAnyTile: true }) return true;
        }
        return false;
    }

    /// <summary>Counts cells, or the tiles in stacks, towards the number of tiles of a type.</summary>
    public void AddToCellsCountOfType(char tileType, int amount)
    {
        // An empty cell carries no tile, and a stack is counted through the letters of the tiles
        // in it, so neither gets a number of its own.
        if (tileType is TileType.Empty or TileType.Stack) return;
        var count = CountCellsOfType(tileType) + amount;
        cellsCountByType[tileType] = count;
        TilesCountChanged?.Invoke(tileType, count);
        RedistributeTileIcons();
    }

    /// <summary>Spreads the tiles over the icons in threes, the first icons getting what is left.</summary>
    public void RedistributeTileIcons()
    {
        if (tileIcons.Count < 1) return;
        var tilesCount = CountCellsSupportingTileIcons();
        // Whole threes are shared evenly, then the rest goes out in portions of up to three. 31
        // tiles over 4 icons give a base of 6 and a rest of 7, so the icons are given 9, 9, 7 and
        // 6. The rest stays below three for each icon, so one pass is enough.
        var baseCount = tilesCount / 3 / tileIcons.Count * 3;
        var rest = tilesCount - baseCount * tileIcons.Count;
        foreach (var icon in tileIcons)
        {
            var extra = Math.Min(rest, 3);
            icon.Count = baseCount + extra;
            rest -= extra;
        }
    }

    public void AddNewLayerToTop(bool shouldUpdateLevelDetails)
    {
        var (width, height) = GetLayerDimensions(layers.Count);
        AddNewLayerToTop(width, height, shouldUpdateLevelDetails);
    }

    /// <summary>
    /// Takes the size from the caller, while the other overload follows GetLayerDimensions. Without
    /// the update the LayersCount detail stays as it is, and with it the limit of ActiveLayer.
    /// </summary>
    public void AddNewLayerToTop(int width, int height, bool shouldUpdateLevelDetails)
    {
        AddLayer(layers.Count, width, height);
        if (shouldUpdateLevelDetails) RaiseLayersCountDetail();
    }

    public void InsertLayers(int index, int count)
    {
        for (var i = index; i < index + count; i++)
        {
            var (width, height) = GetLayerDimensions(i);
            AddLayer(i, width, height);
        }
        // Layers above the gap still carry their old index. It must be right before
        // RewriteCellPositions, which copies it into the cells.
        for (var i = 0; i < layers.Count; i++) layers[i].Index = i;
        UpdateLayerStates();
        RaiseLayersCountDetail();
        RewriteCellPositions();
        InsertLayersHandled?.Invoke();
    }

    /// <summary>
    /// Needs at least one layer, as an empty list throws. Listeners are told while the layer and
    /// its counts are still in place.
    /// </summary>
    public void RemoveLastLayer()
    {
        var layer = layers[^1];
        LayerRemoving?.Invoke(layer);
        layers.RemoveAt(layers.Count - 1);
        layer.TileTypeChanged -= OnTileTypeChanged;
        layer.CellHasTileBelowChanged -= OnCellHasTileBelowChanged;
        foreach (var cell in layer.Cells)
        {
            if (cell.TileType != TileType.Stack)
            {
                AddToCellsCountOfType(cell.TileType, -1);
                continue;
            }
            // The tiles in a stack count by their own letters, so they are taken off one by one; a
            // cell without stack data takes off nothing.
            foreach (var stackedType in CustomDataStackTiles.GetStackedTileTypesOnCellPosition(cell.Position) ?? [])
                AddToCellsCountOfType(stackedType, -1);
        }
        IsDirty = true;
    }

    void AddLayer(int index, int width, int height)
    {
        IsDirty = true;
        var layer = new Layer(width, height, index);
        layers.Insert(index, layer);
        // The new layer is empty, so the cells right above it lose their support.
        if (index + 1 < layers.Count)
        {
            foreach (var cell in layers[index + 1].Cells) cell.HasTileBelow = false;
        }
        layer.TileTypeChanged += OnTileTypeChanged;
        layer.CellHasTileBelowChanged += OnCellHasTileBelowChanged;
        // Comes after subscribing, so that listeners of the level hear of the cells that gain
        // support.
        foreach (var cell in layer.Cells) cell.HasTileBelow = HasTileBelow(cell.Position);
        layer.State = GetLayerState(index, ActiveLayer);
    }

    void UpdateLayerStates()
    {
        for (var i = 0; i < layers.Count; i++) layers[i].State = GetLayerState(i, ActiveLayer);
    }

    void RaiseLayersCountDetail()
    {
        var detail = LevelDetails.LayersCount;
        detail.Value = Math.Max(detail.Value, layers.Count);
    }

    void RewriteCellPositions()
    {
        var changes = new List<(Cell cell, Int3 oldPosition)>();
        foreach (var layer in layers)
        {
            foreach (var cell in layer.Cells)
            {
                // After two layers are inserted at 3, the former layer 3 has index 5 and its cells
                // go from Z 3 to 5. Lower and new layers already match. Listeners get the old
                // positions, because data keyed by position is not moved here.
                if (cell.Position.Z == layer.Index) continue;
                changes.Add((cell, cell.Position));
                cell.Position = cell.Position with { Z = layer.Index };
            }
        }
        CellPositionsChanged?.Invoke([.. changes]);
    }

    void SetTileIconsCount(int count)
    {
        // Icons are added and removed at the end of the list, so each Id equals its place in it.
        while (tileIcons.Count < count)
        {
            var icon = new LevelTileIcon(tileIcons.Count);
            icon.OnCountChanged += OnTileIconCountChanged;
            tileIcons.Add(icon);
            NewTileIcon?.Invoke(icon);
        }
        while (tileIcons.Count > Math.Max(count, 0))
        {
            var icon = tileIcons[^1];
            icon.OnCountChanged -= OnTileIconCountChanged;
            tileIcons.RemoveAt(tileIcons.Count - 1);
            TileIconRemoved?.Invoke(icon);
        }
        RedistributeTileIcons();
        IsDirty = true;
    }

    void OnTileIconCountChanged(int count) => IsDirty = true;

    void OnTileTypeChanged(char oldType, Cell cell)
    {
        AddToCellsCountOfType(oldType, -1);
        AddToCellsCountOfType(cell.TileType, 1);

        Span<Vector4Int> positionsAbove = stackalloc Vector4Int[4];
        TilePositionProvider.FillPositionsAbove(cell.Position, positionsAbove);
        foreach (var above in positionsAbove)
        {
            // If the flag already agrees with this cell, nothing can change. Otherwise it is
            // worked out anew rather than copied, because when this tile goes, another of the
            // cells below may still hold one.
            if (this[(Int3)above] is { } cellAbove && cellAbove.HasTileBelow != cell.HasAnyTile)
                cellAbove.HasTileBelow = HasTileBelow(cellAbove.Position);
        }

        // Raised after the updates, so that listeners find counts, icons and flags current.
        TileTypeChanged?.Invoke(oldType, cell);
        IsDirty = true;
    }

    void OnCellHasTileBelowChanged(Cell cell) => CellHasTileBelowChanged?.Invoke(cell);
}
