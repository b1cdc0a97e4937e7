using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>What lasts over all scenes: the application itself, sounds, and the screens that lie over everything.</summary>
public static class ProjectScene
{
    const int TransitionsOrder = 500;
    const int FrontOrder = 600;

    /// <summary>While a gift is opened all other screens are blocked.</summary>
    const int DailyGiftOrder = 700;

    public static readonly SceneRecipe Recipe = new("Project", Build);

    static ProjectContextInstaller Build(Scene scene)
    {
        var scenes = App.Current.Scenes;
        scenes.Register(MetaScene.Recipe);
        scenes.Register(GameScene.Recipe);
        scenes.Register(GameScene.Sandbox);
        scenes.Register(new(TileGameScenes.EmptyScene, _ => new NoBindings()));

        var objects = new ProjectSceneObjects(
            Application: new(),
            FrontNavigation: new(),
            DailyGiftNavigation: new(),
            SoundManager: new(),
            Sounds: SoundsContainer.Template.Create(),
            Music: TrackController.Template.Create(),
            Transitions: PolaroidTransitionView.Template.Create());
        scene.Root.Add(new SceneObject("Sound Manager") { Components = [objects.SoundManager] });
        scene.Root.Add(objects.Sounds.Object);
        scene.Root.Add(objects.Music.Object);
        scene.Root.Add(new SceneObject("Gestures") { Components = [new DebugGesturesDetector()] });
        scene.Root.Add(new SceneObject("Screen Factory") { Components = [new UIScreenFactory()] });

        // The uppermost screens come first, since they are the first to hear the back key.
        SceneParts.AddScreens(scene, objects.DailyGiftNavigation, DailyGiftOrder);
        SceneParts.AddScreens(scene, objects.FrontNavigation, FrontOrder);
        scene.Root.Add(new SceneObject("Transitions")
        {
            Components = [new Canvas { Order = TransitionsOrder }],
            Children = [objects.Transitions.Object],
        });
        scene.Root.Add(new SceneObject("Application") { Components = [objects.Application] });
        return new(objects);
    }
}
