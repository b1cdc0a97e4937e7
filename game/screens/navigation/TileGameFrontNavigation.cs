namespace Tiles;

/// <summary>Lies over all scenes and lives as long as the application.</summary>
public class TileGameFrontNavigation : TileGameNavigation;
