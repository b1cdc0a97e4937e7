/*
 * Builds the map scene: the screens come first because the map is built on their canvas, and the
 * map brings its own camera.
 */
using Engine;

namespace Tiles;

public static class MetaScene
{
    public static readonly SceneRecipe Recipe = new(TileGameScenes.MetaScene, scene =>
    {
        var navigation = new TileGameNavigation();
        var canvas = SceneParts.AddScreens(scene, navigation, order: 1);
        var map = ProgressionMapBuilder.AddTo(scene, canvas);
        return new MetaSceneInstaller(map.MapCameraController.Camera, navigation, map);
    });
}
