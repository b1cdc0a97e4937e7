using Engine;

namespace Tiles;

static class PlaceName
{
    /// <summary>In the player's language as far as it is known, else as the server calls it.</summary>
    public static string? Of(TileGameChapterConfig chapter) => App.Current.Language.Translate($"place/{chapter.Name}") ?? chapter.Name;
}
