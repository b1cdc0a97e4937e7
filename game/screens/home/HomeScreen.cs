using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Shows the next level and the way into it.</summary>
public sealed class HomeScreen : UIScreen<HomeScreenIntent>
{
    const float BarHeight = 260;

    public static readonly Template<HomeScreen> Template = new(home =>
    {
        var settings = Pieces.Button("Settings", ButtonStyle.Paper, new(176), home.OnClickSettings, Pieces.Picture(Art.Gear, 92, Inks.Brown, new(0, 4)));
        var play = Pieces.PlayButton(new(600, 184), "2.02/home/play_level_n", home.OnClickPlay);
        home.playLabel = play.Below<LocalisedLabel>().Single();
        home.playButtonVisuals = play.Get<ButtonVisuals>()!;
        var buttons = new NavigationButtons
        {
            Buttons = new Dictionary<NavigationButtonType, HalvarkButton>
            {
                [NavigationButtonType.Settings] = settings.Get<HalvarkButton>()!,
                [NavigationButtonType.PlayLevel] = play.Get<HalvarkButton>()!,
            },
        };
        home.AndroidBackClosesScreen = false;
        home.balanceBar = CoinsBalanceBar.Template.Create();
        return new("Home Screen")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [home],
            Children =
            [
                new("Place") { Box = { Anchors = Anchors.Fill }, Components = [home.place = new Image { Fit = ImageFit.Cover, FillsWindow = true }] },
                home.balanceBar.Object.At(Anchors.TopLeft, 30, -38),
                new("Photo")
                {
                    Box = { Size = new(660, 770), Position = new(0, -60) },
                    Degrees = new(0, 0, 3),
                    Children =
                    [
                        new("Print") { Box = { AnchorMin = new(22 / 300f, 82 / 350f), AnchorMax = new(278 / 300f, 328 / 350f) }, Components = [home.photo = new() { Fit = ImageFit.Cover }] },
                        new("Frame") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Sprite = Art.Polaroid }] },
                        new("Tape") { Box = { Anchors = Anchors.Top, Size = new(300, 87), Position = new(-170, 26) }, Degrees = new(0, 0, 18), Components = [new Image { Sprite = Art.Tape }] },
                        new("Postmark") { Box = { Anchors = Anchors.BottomRight, Size = new(292, 180), Position = new(-24, 20) }, Degrees = new(0, 0, -9), Components = [new Image { Sprite = Art.Postmark, Color = Inks.Coral.WithAlpha(0.55f) }] },
                    ],
                },
                new("Navigation")
                {
                    Box = { Anchors = Anchors.FillBottom, Size = new(0, BarHeight) },
                    Components = [buttons, new Image { Sprite = Art.NavigationBar }],
                    Children = [settings.At(Anchors.Left, 36, -14), play.At(Anchors.Center, 0, -10)],
                },
            ],
        };
    });

    Image place = null!;
    Image photo = null!;
    LocalisedLabel playLabel = null!;
    ButtonVisuals playButtonVisuals = null!;
    CoinsBalanceBar balanceBar = null!;
    [Service] readonly MapGame mapGame = null!;
    [Service] readonly Records records = null!;
    [Service] readonly ITileGameChapterLevelManager chapterLevelManager = null!;
    [Service] readonly GameBackgroundSpriteProviderMap backgrounds = null!;
    [Service] readonly HardLevelVisualsHelper hardLevelVisualsHelper = null!;
    [Service] readonly ITelemetryWrapper telemetryWrapper = null!;
    [Service] readonly AppEvents appEvents = null!;
    readonly TaskCompletionSource opened = new();

    /// <summary>Completes when the map is there.</summary>
    public Task OpenTask => opened.Task;

    public override async Task StartOpenAnimation()
    {
        try
        {
            appEvents.InvokeHomeScreenShown();
            await base.StartOpenAnimation();
        }
        finally
        {
            opened.TrySetResult();
        }
    }

    protected override void OnStarted() => telemetryWrapper.ReportLoadTime();

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        var level = records.MaxMapLevelUnlocked;
        if (!chapterLevelManager.DoesLevelExist(level))
        {
            // All levels are won: the journey stays at its last place.
            playLabel.Term = "Play";
            level--;
        }

        place.Sprite = backgrounds.GetGameBackgroundSprite(level);
        photo.Sprite = backgrounds.GetGameThumbnailSprite(level);
        playLabel.Set("Param0", $"{level}");
        playButtonVisuals.SetHardLevelVisuals(hardLevelVisualsHelper.GetIsHardLevelVisuals(level));
        balanceBar.SetVisible(true);
    }

    void OnClickPlay() => mapGame.PlayNextNewLevel("Map", mapGame.FlowAdPlacements.HomeToGame);

    void OnClickSettings() => Navigation.Push<SettingsScreen, SettingsIntent>(new() { State = SettingsScreenStates.Home });
}
