/*
 * Introduces an event with a themed picture, a short text, its progress bar and a play button.
 * Build lays out empty places, and OnScreenLoaded fills them from the Look and Facade that the
 * base class provides. Closing sends the bar flying towards the corner of the map instead of
 * fading with the rest. Play closes the popup, waits for it to be gone and then starts the next
 * level, while wasPlayButtonPressed keeps the two ways out apart for analytics.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Presents a new event, once.</summary>
public sealed class LiveOpsEventIntroOverlayScreen : LiveOpsEventPopup<LiveOpsEventIntent>
{
    const float ArrivalSeconds = 0.6f;
    const float SecondsToMap = 0.4f;
    const float BarY = -300;

    static readonly Vector2 PictureSize = new(828, 600);
    static readonly Sprite Corner = Sprite.Svg("art/parts/photo-corner", 100, 100);

    public static readonly Template<LiveOpsEventIntroOverlayScreen> Template = new(Build);

    /// <summary>
    /// Made along with the screen, because Build needs the component before the theme's sprite is
    /// known; OnScreenLoaded sets the sprite.
    /// </summary>
    readonly Image landscape = new() { Fit = ImageFit.Stretch };
    readonly SceneObject[] corners = [.. Corners()];

    /// <summary>None in the sandbox.</summary>
    [Service(IsOptional = true)] readonly MapGame? mapGame = null;
    [Service] readonly HardLevelVisualsHelper hardLevelVisualsHelper = null!;
    [Service] readonly Records records = null!;
    [Service] readonly LiveOpsEventProgressBarFactory progressBarFactory = null!;
    Label text = null!;
    SceneObject play = null!;
    SceneObject arrival = null!;
    SceneObject barPlace = null!;
    SceneObject placeOnMap = null!;
    bool wasPlayButtonPressed;

    public static SceneObject Build(LiveOpsEventIntroOverlayScreen screen)
    {
        // The landscape is 48 smaller than the picture both ways, 780 by 552 in 828 by 600, so the
        // white image behind it shows as a border.
        var tree = PopupFrame.Build(
            screen, new(960, 1464), PopupFrame.Title(null, screen.Title), screen.Close,
            new("Picture")
            {
                Box = { Anchors = Anchors.Top, Size = PictureSize, Position = new(0, -96) },
                Components = [new Image { Color = Color.White }],
                Children =
                [
                    new("Landscape") { Box = { Anchors = Anchors.Fill, Size = new(-48, -48) }, Components = [screen.landscape] },
                    .. screen.corners,
                ],
            },
            screen.arrival = new("Arrival") { Box = { Anchors = Anchors.Top, Size = new(676, 640), Position = new(0, -150) } },
            Texts.Place(screen.text = Texts.Sentence(42), null, Anchors.MiddleAt(0.5f, 0.5f), new(760, 120), new(0, -140)),
            screen.barPlace = new("Bar") { Box = { Size = new(820, 170), Position = new(0, BarY) } },
            screen.play = Pieces.PlayButton(new(560, 166), "Play", screen.OnPlayButtonClicked).At(Anchors.Bottom, 0, 92));
        // An empty marker, 128 from the left edge and 230 below the top, whose world position is
        // where the bar flies on closing.
        tree.Add(screen.placeOnMap = new("Place On The Map") { Box = { Anchors = Anchors.MiddleAt(0, 1), Position = new(128, -230) } });
        return tree;
    }

    public override void OnClose()
    {
        // Play has already logged the interaction if the button was pressed; any other way out is
        // logged here.
        if (!wasPlayButtonPressed) Facade.Analytics.LogIntroScreenInteraction(playButtonWasPressed: false);
        base.OnClose();
    }

    /// <summary>The bar stays, and goes to its place over the map.</summary>
    public override async Task StartCloseAnimation()
    {
        Object.Get<Animator>()!.Trigger(AnimatorTriggerClose);
        Object.Get<PopupFrame>()!.Backdrop.Vanish();
        // Taken out of the frame but kept where it is in the world, so that the bar can travel
        // apart from the closing popup.
        barPlace.MoveUnder(Object, keepWorld: true);
        // Not awaited, so it runs beside the move below; both last SecondsToMap and end together.
        // The place, 820 wide, shrinks to about 271.
        _ = barPlace.ScaleTo(0.33f, SecondsToMap).Ease(Ease.OutQuad);
        await barPlace.MoveTo(placeOnMap.WorldPosition, SecondsToMap).Ease(Ease.OutQuad);
    }

    protected override void OnScreenLoaded()
    {
        // Sets Facade, which the texts, the sound and the default Look below are read from.
        base.OnScreenLoaded();
        play.Get<ButtonVisuals>()!.SetHardLevelVisuals(hardLevelVisualsHelper.GetIsHardLevelVisuals(records.MaxMapLevelUnlocked));
        text.Text = Facade.Kind.Text("intro");
        landscape.Sprite = Look.Landscape;
        foreach (var corner in corners) corner.Get<Image>()!.Color = Look.PhotoCorners;
        Facade.Analytics.LogIntroScreenShown(TileGameAnalytics.MapName);
        progressBarFactory.CreateForPopup(Facade, barPlace);
        arrival.Add(Look.Foreground.Create());
        Arrive(Look.Arriving.Create());
    }

    static IEnumerable<SceneObject> Corners()
    {
        // Goes clockwise from the top left: i = 0 gives anchor (0, 1), offset (30, -30) and no
        // turn; i = 1 gives (1, 1), (-30, -30) and -90 degrees; i = 2 gives (1, 0), (-30, 30) and
        // -180; i = 3 gives (0, 0), (30, 30) and -270.
        for (var i = 0; i < 4; i++)
        {
            var (x, y) = (i is 0 or 3 ? 0 : 1, i < 2 ? 1 : 0);
            var corner = Pieces.Picture(Corner, 92).At(Anchors.MiddleAt(x, y), 30 - 60 * x, 30 - 60 * y);
            corner.Degrees = new(0, 0, -90 * i);
            yield return corner;
        }
    }

    /// <summary>It comes out of the distance.</summary>
    void Arrive(SceneObject picture)
    {
        arrival.Add(picture);
        var sound = GameMixer.Player(Facade.Kind.Sound);
        picture.Add(sound);
        sound.Play();
        // The resting place must be read before the next line lifts the picture by 50 and shrinks
        // it to 0.3. Both tweens then bring it back, ending 0.8 seconds from now with the delay.
        var place = picture.Box.Position;
        (picture.Box.Position, picture.Scale) = (place + new Vector2(0, 50), new(0.3f));
        picture.Box.MoveTo(place, ArrivalSeconds).Delay(0.2f).Ease(Ease.OutCubic);
        picture.ScaleTo(1, ArrivalSeconds).Delay(0.2f).Ease(Ease.OutCubic);
    }

    void OnPlayButtonClicked() => Play().Forget();

    async Task Play()
    {
        // Must be set before Close, or OnClose would log a second interaction, as not pressed.
        wasPlayButtonPressed = true;
        Facade.Analytics.LogIntroScreenInteraction(playButtonWasPressed: true);
        Close();
        // The event begins for the player when this popup is gone, and the level is to count for it.
        await CloseTask;
        // Without a map nothing is started, and the arguments, which read mapGame too, are not
        // evaluated.
        mapGame?.PlayNextNewLevel(Facade.Kind.IntroScreenName, mapGame.FlowAdPlacements.HomeToGame);
    }
}
