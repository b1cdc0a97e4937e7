using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Shows the next level and the way into it.</summary>
public sealed class HomeScreen : UIScreen<EmptyIntent>
{
    public static readonly Template<HomeScreen> Template = new(home => new("Home Screen")
    {
        Box = { Anchors = Anchors.Fill },
        Components = [home],
        Children =
        [
            new("Place") { Box = { Anchors = Anchors.Fill }, Components = [home.place = new Image { Fit = ImageFit.Cover }] },
            new("Play")
            {
                Box = { Anchors = Anchors.Bottom, Size = new(560, 170), Position = new(0, 180) },
                Components =
                [
                    new Image { Sprite = Sprite.Svg("art/parts/button-green", 160, 160, new(64)) },
                    new HalvarkButton { Clicked = home.OnClickPlay },
                ],
                Children =
                [
                    new("Label")
                    {
                        Box = { Anchors = Anchors.Fill },
                        Components = [new Label { Size = 70, Outline = new(Color.Parse("#1F5A2B")) }, home.playLabel = new LocalisedLabel { Term = "2.02/home/play_level_n" }],
                    },
                ],
            },
        ],
    });

    Image place = null!;
    LocalisedLabel playLabel = null!;
    MapGame mapGame = null!;
    GameBackgroundSpriteProviderMap backgrounds = null!;

    public void Inject(MapGame mapGame, GameBackgroundSpriteProviderMap backgrounds) => (this.mapGame, this.backgrounds) = (mapGame, backgrounds);

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        place.Sprite = backgrounds.GetGameBackgroundSprite(mapGame.NextLevelNumber);
        playLabel.Set("Param0", $"{mapGame.NextLevelNumber}");
    }

    void OnClickPlay() => mapGame.PlayNextNewLevel("Map", mapGame.FlowAdPlacements.HomeToGame);
}
