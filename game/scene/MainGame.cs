/*
 * Builds the board's part of the scene and runs its opening and closing. The template creates the
 * background, the vines and the empty parents for tiles, overviews and overlays, and fills the
 * fields that the methods rely on. Opening and closing trigger the state graph, wait until it has
 * reached the matching state, and only then change the background and the vines. The isOpen flag
 * makes the two take turns.
 */
using Engine;

namespace Tiles;

/// <summary>The root of the board in the scene.</summary>
public sealed class MainGame : Component
{
    /// <summary>By then the screen is covered.</summary>
    const float CloseSeconds = 0.55f;

    /// <summary>
    /// Both hashes must be of state names in the graph, because the methods below wait for these
    /// states.
    /// </summary>
    static readonly int IdleState = NameHash.Of("Idle");
    /// <summary>
    /// Close moves on to this state by itself when its clip ends, so waiting for it spans the 0.55
    /// seconds in which the tiles leave. Its Rest clip then puts them back at height 0 for the next
    /// opening.
    /// </summary>
    static readonly int OffState = NameHash.Of("Off");

    static readonly Clip<MainGame> Rest = new("Rest", 0) { Tracks = [RaiseTiles(Curve.Constant(0))] };

    /// <summary>The tiles leave the way they came.</summary>
    static readonly Clip<MainGame> Leave = new("Leave", CloseSeconds)
    {
        Tracks = [RaiseTiles(new(new(0, 0, 0, 0), new(0.4f, 1700, 7000), new(CloseSeconds, 1700)))],
    };

    /// <summary>Opening needs no clip, since the tiles come with the deal.</summary>
    static readonly StateGraph<MainGame> Graph = new()
    {
        States = [new("Off") { Clip = Rest }, new("Idle") { Clip = Rest }, new("Close") { Clip = Leave, Next = "Off" }],
        Transitions = [new("Idle") { On = "Open" }, new("Close") { On = "Close" }],
    };

    public static readonly Template<MainGame> Template = new(game => new("Main Game")
    {
        Components = [game, game.animator = new(Graph), game.TileLayerController = new()],
        Children =
        [
            new("Background") { Components = [game.Background = new() { Picture = new() { Order = -1, FillsWindow = true } }, game.Background.Picture] },
            (game.vines = VinesAnimator.Template.Create()).Object,
            game.TilesParent = new("Tiles"),
            game.OverviewsParent = new("Overviews"),
            game.OverlayParent = new("Overlays"),
        ],
    });

    Animator animator = null!;
    VinesAnimator vines = null!;
    [Service] readonly HardLevelVisualsHelper hardLevelVisualsHelper = null!;
    [Service] readonly IGameModel gameModel = null!;
    /// <summary>
    /// Changes before the animation is awaited, so a second call for the same direction returns at
    /// once and does not wait for the running animation.
    /// </summary>
    bool isOpen;

    /// <summary>Nothing of the board can be seen any more.</summary>
    public event Action? Closed;

    public SceneObject TilesParent { get; private set; } = null!;

    public SceneObject OverviewsParent { get; private set; } = null!;

    public SceneObject OverlayParent { get; private set; } = null!;

    public GameBackgroundView Background { get; private set; } = null!;

    public TileLayerController TileLayerController { get; private set; } = null!;

    /// <summary>Null while no game screen is open.</summary>
    public HandViewUI? HandView { get; private set; }

    public void SetHandView(HandViewUI? handView) => HandView = handView;

    public void SetBackGroundSprite(Sprite? backgroundSprite) => Background.SetSprite(backgroundSprite);

    /// <summary>
    /// The intro scale and the vines come only after Idle is reached.
    /// </summary>
    public async Task StartAnimationOpen()
    {
        if (isOpen) return;
        isOpen = true;
        animator.Trigger("Open");
        await animator.WaitForState(IdleState);
        Background.DoIntroScale();
        if (hardLevelVisualsHelper.GetIsHardLevelVisuals(gameModel)) vines.DoReveal();
        else vines.Hide();
    }

    /// <summary>
    /// Closed is raised last, when the background scale and the vines have been put back, so a
    /// listener finds the board at rest. Closing a board that is not open raises nothing.
    /// </summary>
    public async Task StartAnimationClose()
    {
        if (!isOpen) return;
        isOpen = false;
        animator.Trigger("Close");
        await animator.WaitForState(OffState);
        Background.ResetScale();
        vines.Hide();
        Closed?.Invoke();
    }

    /// <summary>
    /// Writes the curve's value as the y position of the tiles' parent, so the tiles move together
    /// while background, overviews and overlays stay where they are.
    /// </summary>
    static Track<MainGame> RaiseTiles(Curve height) => new((game, y) => game.TilesParent.Position = new(0, y, 0), height);
}
