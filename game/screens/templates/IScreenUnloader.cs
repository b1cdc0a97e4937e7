namespace Tiles;

public interface IScreenUnloader
{
    /// <summary>The id is that of a themed screen.</summary>
    void UnloadScreen(string typeName, string? id);
}
