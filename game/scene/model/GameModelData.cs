namespace Tiles;

/// <summary>What was asked for when a game was launched.</summary>
public sealed record GameModelData
{
    public GameTypeFlowHelper? GameTypeFlowHelper { get; set; }
    public Level? Level { get; set; }

    /// <summary>The number on the map, or the index of the daily challenge's segment.</summary>
    public int LevelNumber { get; set; }

    /// <summary>How far the chapter of the level moves the tile icons on.</summary>
    public int IconsOffset { get; set; }

    /// <summary>The screen that started the game, by its name in the analytics.</summary>
    public string? GameSourceScreenName { get; set; }

    public string ToGameAdPlacement { get; set; } = "";

    /// <summary>Where a tutorial was started; null for a normal game.</summary>
    public string? TutorialSource { get; set; }
}
