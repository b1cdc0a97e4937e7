using Engine;

namespace Tiles;

public static class MetaScene
{
    public static readonly SceneRecipe Recipe = new(TileGameScenes.MetaScene, scene =>
    {
        var navigation = new TileGameNavigation();
        var canvas = SceneParts.AddScreens(scene, navigation, order: 1);
        return new MetaSceneInstaller(SceneParts.AddCamera(scene, canvas).Camera, navigation);
    });
}
