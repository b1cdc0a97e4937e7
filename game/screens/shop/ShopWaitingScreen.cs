using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Covers the game while something is under way. What takes long can be left; it goes on without the player.</summary>
public abstract class ShopWaitingScreen : UIScreen<EmptyIntent>
{
    /// <summary>Whatever is faster than that leaves no trace.</summary>
    const float PatienceSeconds = 0.35f;

    const float ExitAfterSeconds = 8;

    readonly UiGroup sign = new() { Alpha = 0 };
    SceneObject coin = null!;
    SceneObject exit = null!;
    float seconds;

    protected static SceneObject Build(ShopWaitingScreen screen)
    {
        screen.Transparent = true;
        return new(screen.GetType().Name)
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen, new HitArea()],
            Children =
            [
                new("Sign")
                {
                    Box = { Anchors = Anchors.Fill },
                    Components = [screen.sign, new Image { Color = Inks.Dim, FillsWindow = true }],
                    Children =
                    [
                        screen.coin = Pieces.Picture(Art.Coin, 190, position: new(0, 60)),
                        Texts.Place(Texts.Value(50), "shop/wait", Anchors.Center, new(800, 90), new(0, -110)),
                    ],
                },
                screen.exit = Pieces.RoundButton("Leave", ButtonStyle.Coral, 112, Art.Close, screen.Close).At(Anchors.TopRight, -24, -28),
            ],
        };
    }

    protected override void OnStarted()
    {
        exit.Active = AndroidBackClosesScreen = false;
        sign.FadeTo(1, 0.2f).Delay(PatienceSeconds);
    }

    protected override void OnFrame(float delta)
    {
        seconds += delta;
        coin.Degrees = new(0, seconds * 200 % 360, 0);
        if (seconds > ExitAfterSeconds) exit.Active = AndroidBackClosesScreen = true;
    }
}
