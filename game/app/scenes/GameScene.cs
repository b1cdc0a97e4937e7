/*
 * Builds the scene in which a level is played, and its sandbox variant, through one Build method
 * that differs only in the flag passed to the installer.
 */
using Engine;

namespace Tiles;

public static class GameScene
{
    public static readonly SceneRecipe Recipe = new(TileGameScenes.GameScene, scene => Build(scene, isSandbox: false));
    public static readonly SceneRecipe Sandbox = new(TileGameScenes.UISandboxScene, scene => Build(scene, isSandbox: true));

    static GameSceneInstaller Build(Scene scene, bool isSandbox)
    {
        var navigation = new TileGameNavigation();
        var canvas = SceneParts.AddScreens(scene, navigation, order: 1);
        // Needs the finished canvas: AddCamera links the two in both directions, and the
        // background below needs the resulting controller.
        var camera = SceneParts.AddCamera(scene, canvas);
        var mainGame = MainGame.Template.Create();
        mainGame.Background.GameCamera = camera;
        scene.Root.Add(mainGame.Object);
        var storm = DestructionBoosterController.Template.Create();
        scene.Root.Add(storm.Object);
        return new GameSceneInstaller(camera.Camera, navigation, mainGame, storm, isSandbox);
    }
}
