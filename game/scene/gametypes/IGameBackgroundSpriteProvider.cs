using Engine;

namespace Tiles;

public interface IGameBackgroundSpriteProvider
{
    Sprite? GetGameBackgroundSprite(int levelNumber);

    /// <summary>The small picture on the result screen.</summary>
    Sprite? GetGameThumbnailSprite(int levelNumber);
}
