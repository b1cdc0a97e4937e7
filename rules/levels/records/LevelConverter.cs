/*
 * Builds a Level from its record and writes a Level back into a record. Reading runs through Fill,
 * which copies the plain values, adds the layers, sets the icon counts, reads the custom data and
 * the stacks, and then checks the whole. Each step relies on the cells or counts set by those
 * before it, so the order matters. A failed step throws InvalidDataException, which the public
 * method turns into a level that is not marked valid. Writing sets only the id, name, type and
 * layout; the other fields keep the record's defaults.
 */
using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Tiles;

/// <summary>Turns the record of a level into the level and back.</summary>
public sealed class LevelConverter(LevelTypeConfigs levelTypeConfigs)
{
    // Far above any real layer; a wrong size must not fill the memory.
    const int MaxLayerSize = 100;

    /// <summary>A record that is damaged gives a level that is not valid, and the reason is logged.</summary>
    [return: NotNullIfNotNull(nameof(levelConfig))]
    public Level? ConvertFromLevelConfig(LevelConfig? levelConfig)
    {
        if (levelConfig == null) return null;
        // Created outside the try block, so after a failure the caller still gets the level,
        // filled as far as the reading came.
        var level = new Level();
        try
        {
            // Only InvalidDataException counts as a damaged record here; other exceptions pass on
            // to the caller. IsValid is set after this call, so a throw skips it.
            Fill(level, levelConfig);
            level.IsValid = true;
            level.IsDirty = false;
        }
        catch (InvalidDataException e)
        {
            Log.Exception(e);
        }

        return level;
    }

    /// <param name="level">The level to write.</param>
    /// <param name="levelEditorVersion">The version of the tool that writes.</param>
    /// <param name="useLegacyConversion">Whether to write the older form of the cells.</param>
    /// <param name="maxWidth">The columns to keep of the even layers; the odd ones keep one less.</param>
    public LevelConfig ConvertToLevelConfig(
        Level level, string levelEditorVersion, bool useLegacyConversion = false, int maxWidth = CellsConverter.AllColumns) => new()
        {
            Id = level.Id,
            Name = level.Name,
            Type = level.Type,
            LayoutConfig = new()
            {
                LevelEditorVersion = levelEditorVersion,
                TileIcons = [.. level.TileIcons.Select(icon => icon.Count)],
                Layers = [.. level.Layers.Select(layer => ConvertLayer(layer, useLegacyConversion, maxWidth))],
                CustomData = levelTypeConfigs.Find(level.Type) is { } config ? config.LevelCustomDataConverter.ToDictionary(level) : [],
                CustomDataStacks = LevelCustomDataConverterStacks.ToDictionary(level),
            },
        };

    void Fill(Level level, LevelConfig record)
    {
        // Runs before anything is written to the level, so an unsupported type leaves it without
        // even an id.
        if (record.Type == null || !LevelType.AllTypes.Contains(record.Type))
            throw new InvalidDataException($"Level with id {record.Id} has unsupported level type - {record.Type}");
        // Only null is refused here. An empty list of layers passes this test and is left to the
        // checks at the end.
        if (record.LayoutConfig is not { Layers: { } layers, TileIcons: { } tileIcons } layout)
            throw new InvalidDataException($"Level with id {record.Id} has no layout");

        level.Id = record.Id;
        level.Name = record.Name;
        level.Hash = record.ContentHash;
        level.Type = record.Type;
        level.Seeds = record.Seeds ?? [];
        level.GoalsSchema = GoalsSchemaFactoryFromData.Create(record.GoalsSchemaConfig);
        level.TeleportingTilesSchema = TeleportingTilesSchemaFactoryFromData.Create(record.TeleportingTilesSchemaConfig);

        // The layers come before the stacks, because an entry for a stack is kept only when its
        // cell already has the stack type.
        foreach (var layer in layers) AddLayer(level, layer, record.Id);

        // Set before the loop, which then takes each icon's count from the record with the icon's
        // id as index: with [3, 6], icon 0 gets 3 and icon 1 gets 6.
        level.LevelDetails.TileIconsCount.Value = tileIcons.Count;
        foreach (var icon in level.TileIcons) icon.Count = tileIcons[icon.Id];

        if (layout.CustomData != null) ReadCustomData(level, layout.CustomData);
        // Read before the checks below, since the tiles inside stacks also go into the counts that
        // those compare.
        if (layout.CustomDataStacks != null) ReadStacks(level, layout.CustomDataStacks);
        // Finds a stack cell whose entry is missing from the record, as the stack reader goes
        // through the entries and not through the cells.
        if (level.IterateFromTopToBottom(IsStackWithoutTiles).FirstOrDefault() is { } cell)
            throw new InvalidDataException($"Level with id {record.Id} has no tiles for the stack at {cell.Position.ToShortString()}");
        // Has to be asked separately: with no tiles and no icons, the comparison of sums below
        // would find 0 equal to 0 and let the level pass.
        if (level.CountCellsSupportingTileIcons() == 0) throw new InvalidDataException($"Level with id {record.Id} has no tiles");
        if (!ComesOutInWholeSets(level)) throw new InvalidDataException($"Level with id {record.Id} has tiles that never match");

        bool IsStackWithoutTiles(Cell cell) =>
            cell.TileType == TileType.Stack && level.CustomDataStackTiles.GetStackedTileTypesOnCellPosition(cell.Position) == null;
    }

    /// <summary>Nobody could win it otherwise: the last tiles would stay in the hand.</summary>
    static bool ComesOutInWholeSets(Level level)
    {
        // Each cell that can carry an icon needs exactly one: counts of 3 and 3 fit six such
        // cells, but not seven.
        if (level.TileIcons.Sum(icon => icon.Count) != level.CountCellsSupportingTileIcons()) return false;
        // A Match4 level needs exactly four of these tiles, so three or five fail, and its icons
        // are checked only by their total above. Any other type must have none, and each of its
        // icon counts must be valid by itself.
        var match4Tiles = level.CountCellsOfType(TileType.Match4);

        // Those four win a level of their type, whatever else is left.
        return level.Type == LevelType.Match4 ? match4Tiles == 4 : match4Tiles == 0 && level.TileIcons.All(icon => icon.GetIsValid());
    }

    static void AddLayer(Level level, LayerConfig? config, int levelId)
    {
        // Taken before the layer is added, so it is also the place of the new layer in the list
        // afterwards.
        var index = level.Layers.Count;
        if (config == null) throw new InvalidDataException($"Level with id {levelId} has no layer {index}");

        // Each side is replaced on its own: a record with width 5 and height 0 gives 5 columns and
        // the usual number of rows.
        var (width, height) = Level.GetLayerDimensions(index);
        if (config.Width >= 1) width = config.Width;
        if (config.Height >= 1) height = config.Height;
        // Checked before the cells are made. A side of 100 still passes, 101 does not.
        if (Math.Max(width, height) > MaxLayerSize) throw new InvalidDataException($"Level with id {levelId} has a layer of {width} x {height} cells");

        level.AddNewLayerToTop(width, height, shouldUpdateLevelDetails: true);
        var cells = level.Layers[index].Cells;
        // The newer text wins whenever it is not empty. With neither form there are no runs, which
        // fails for any layer that has cells. Both readers write straight into the cells of the
        // level.
        var isRead = string.IsNullOrEmpty(config.CellsRle2)
            ? CellsConverter.ConvertFromListInt(cells, config.CellsRle ?? [])
            : CellsConverter.ConvertFromRle(cells, config.CellsRle2);
        // The converter has already logged the exact reason. Cells from runs before the bad one
        // may have been changed by then.
        if (!isRead) throw new InvalidDataException($"Level with id {levelId} has wrong cells in layer {index}");
    }

    void ReadCustomData(Level level, Dictionary<string, string> customData)
    {
        // A type without a config only causes a warning, and its custom data is left unread.
        if (levelTypeConfigs.Find(level.Type) is { } config) config.LevelCustomDataConverter.FillFromDictionary(customData, level);
        else Log.Warning($"No level config available for level type {level.Type}. Deserialization might fail.");
    }

    /// <summary>The tiles in stacks are counted too, which spreads all tiles over the icons anew.</summary>
    static void ReadStacks(Level level, Dictionary<string, string> stacks)
    {
        // Replaces the level's stacks, so the loop must come after it and counts only the entries
        // that were kept. A stack "2t1j" adds two to the count of 't' and one to that of 'j'.
        LevelCustomDataConverterStacks.FillFromDictionary(stacks, level);
        foreach (var letter in level.CustomDataStackTiles.StacksByCellPosition.Values.SelectMany(letters => letters))
            level.AddToCellsCountOfType(letter, 1);
    }

    /// <summary>
    /// The older form ignores maxWidth and writes all columns. The newer one has to store the kept
    /// width, because reading demands that the text covers the cells exactly: with maxWidth 8, a
    /// layer 10 wide is written with 8 columns at an even index and 7 at an odd one.
    /// </summary>
    static LayerConfig ConvertLayer(Layer layer, bool useLegacyConversion, int maxWidth) => useLegacyConversion
        ? new() { CellsRle = CellsConverter.ConvertToListInt(layer.Cells), Width = layer.Width, Height = layer.Height }
        : new() { CellsRle2 = CellsConverter.ConvertToRle(layer, maxWidth), Width = CellsConverter.GetKeptWidth(layer, maxWidth), Height = layer.Height };
}
