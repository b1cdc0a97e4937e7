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
        var storm = new DestructionBoosterController();
        scene.Root.Add(new SceneObject("Storm") { Components = [storm] });
        return new GameSceneInstaller(camera.Camera, navigation, mainGame, storm);
    });
}
