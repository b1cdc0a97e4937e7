using Engine;

namespace Tiles;

/// <summary>The root of the board in the scene. The board comes in and goes out with the game screen.</summary>
public sealed class MainGame : Component
{
    const double LookAtAnimatorEvery = 0.1;

    static readonly int Idle = NameHash.Of("Idle");
    static readonly int Off = NameHash.Of("Off");

    static readonly Clip<MainGame> ComeIn = new("Open", 0.1f) { Tracks = [new((game, y) => game.TilesParent.Position = new(0, y, 0), Curve.Constant(0))] };

    static readonly Clip<MainGame> FallOut = new("Close", 0.3f)
    {
        Tracks = [new((game, y) => game.TilesParent.Position = new(0, y, 0), new(new CurveKey(0, 0), new CurveKey(0.3f, -2200, -14000)))],
    };

    static readonly StateGraph<MainGame> Graph = new()
    {
        States = [new("Off"), new("Open") { Clip = ComeIn, Next = "Idle" }, new("Idle"), new("Close") { Clip = FallOut, Next = "Off" }],
        Transitions = [new("Open") { From = "Off", On = "Open" }, new("Close") { From = "Idle", On = "Close" }],
    };

    HardLevelVisualsHelper hardLevelVisualsHelper = null!;
    IGameModel gameModel = null!;
    bool isOpen;

    public static Template<MainGame> Template { get; } = new(game => new("Main Game")
    {
        Components = [game, game.Animator = new(Graph), game.TileLayerController = new()],
        Children =
        [
            new("Background") { Components = [game.Background = new() { Picture = new() { Order = -1 } }, game.Background.Picture] },
            game.TilesParent = new("Tiles"),
            game.OverviewsParent = new("Overviews"),
            game.OverlayParent = new("Overlays"),
        ],
    });

    public SceneObject TilesParent { get; private set; } = null!;

    public SceneObject OverviewsParent { get; private set; } = null!;

    public SceneObject OverlayParent { get; private set; } = null!;

    public GameBackgroundView Background { get; private set; } = null!;

    public TileLayerController TileLayerController { get; private set; } = null!;

    public VinesAnimator? HardModeVinesAnimation { get; set; }

    /// <summary>Null while no game screen is open.</summary>
    public HandViewUI? HandView { get; private set; }

    Animator Animator { get; set; } = null!;

    public void Inject(HardLevelVisualsHelper hardLevelVisualsHelper, IGameModel gameModel) =>
        (this.hardLevelVisualsHelper, this.gameModel) = (hardLevelVisualsHelper, gameModel);

    public void SetHandView(HandViewUI? handView) => HandView = handView;

    public void SetBackGroundSprite(Sprite? backgroundSprite) => Background.SetSprite(backgroundSprite);

    /// <summary>Ends when the board stands.</summary>
    public async Task StartAnimationOpen()
    {
        if (isOpen) return;
        isOpen = true;
        Animator.Trigger("Open");
        await WaitForState(Idle);
        Background.DoIntroScale();
        if (hardLevelVisualsHelper.GetIsHardLevelVisuals(gameModel.LevelNumber)) HardModeVinesAnimation?.DoReveal();
        else HardModeVinesAnimation?.Hide();
    }

    public async Task StartAnimationClose()
    {
        if (!isOpen) return;
        isOpen = false;
        Animator.Trigger("Close");
        await WaitForState(Off);
        Background.ResetScale();
        HardModeVinesAnimation?.Hide();
    }

    async Task WaitForState(int state)
    {
        while (Animator.Exists() && Animator.Current().NameHash != state) await Wait.Seconds(LookAtAnimatorEvery);
    }
}
