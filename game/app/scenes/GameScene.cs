using Engine;

namespace Tiles;

public static class GameScene
{
    public static readonly SceneRecipe Recipe = new(TileGameScenes.GameScene, scene =>
    {
        var navigation = new TileGameNavigation();
        var canvas = SceneParts.AddScreens(scene, navigation, order: 1);
        var camera = SceneParts.AddCamera(scene, canvas);
        var mainGame = MainGame.Template.Create();
        mainGame.Background.GameCamera = camera;
        scene.Root.Add(mainGame.Object);
        var storm = DestructionBoosterController.Template.Create();
        scene.Root.Add(storm.Object);
        return new GameSceneInstaller(camera.Camera, navigation, mainGame, storm);
    });
}
