/*
 * Starts the game that the scene was opened for. Initialize lets the base listen for scene changes
 * and launches Start, which takes the stored context a frame later and passes it to
 * ShowNextScreen.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

public sealed class GameSceneInitializer(
    GameProcess gameProcess,
    SceneActivationContextContainer sceneActivationContextContainer,
    INavigation navigation,
    ISceneLoader sceneLoader,
    EditorConfig editorConfig,
    IEditorLevelProvider editorLevelProvider)
    : BaseSceneInitializer(navigation, sceneLoader)
{
    public override void Initialize()
    {
        base.Initialize();
        Start().Forget();
    }

    public override void ShowNextScreen(SceneActivationContext activationContext)
    {
        // An empty context, as Start makes when none is stored, ends here too.
        if (activationContext.GameSceneActivationContextData is not { } data)
            throw new InvalidOperationException("The game scene was opened without a game.");
        // A level chosen in the editor replaces only Level in a copy of the data; the game type
        // stays.
        var wanted = editorConfig.CustomLevelType is { } type ? editorLevelProvider.GetLevelByType(type) : null;
        gameProcess.PlayGame(wanted == null ? data.GameModelData : data.GameModelData with { Level = wanted }, data.GameType);
    }

    /// <summary>A frame later, when all services of the scene listen.</summary>
    async Task Start()
    {
        await Wait.NextFrame();
        ShowNextScreen(sceneActivationContextContainer.SceneActivationContext ?? new());
    }
}
