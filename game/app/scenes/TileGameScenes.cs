namespace Tiles;

public static class TileGameScenes
{
    /// <summary>Loaded between two others, so that the old one has gone before the new one is built.</summary>
    public const string EmptyScene = "EmptyScene";

    public const string MetaScene = "MetaScene";
    public const string GameScene = "GameScene";

    /// <summary>For whoever draws screens, see <see cref="UISandboxScreen"/>.</summary>
    public const string UISandboxScene = "UISandboxScene";
}
