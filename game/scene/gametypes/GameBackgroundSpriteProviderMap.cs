using Engine;

namespace Tiles;

/// <summary>Shows the landscape of the level's chapter behind the board.</summary>
public sealed class GameBackgroundSpriteProviderMap(ITileGameChapterLevelManager chapterLevelManager) : IGameBackgroundSpriteProvider
{
    const string DefaultTheme = "harbour";

    readonly Dictionary<string, Sprite> sprites = [];

    public Sprite GetGameBackgroundSprite(int levelNumber) => Get("game", levelNumber, 1080, 1920);

    public Sprite GetGameThumbnailSprite(int levelNumber) => Get("thumb", levelNumber, 630, 605);

    Sprite Get(string kind, int levelNumber, float width, float height)
    {
        var theme = chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber)?.Config?.Theme ?? DefaultTheme;
        var path = $"art/backgrounds/{kind}-{theme}";
        if (!sprites.TryGetValue(path, out var sprite)) sprites[path] = sprite = Sprite.Svg(path, width, height);
        return sprite;
    }
}
