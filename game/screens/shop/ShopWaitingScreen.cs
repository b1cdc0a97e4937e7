using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Covers the game while something is under way. What takes long can be left; it goes on without the player.</summary>
public abstract class ShopWaitingScreen : UIScreen<EmptyIntent>
{
    /// <summary>Whatever is faster than that leaves no trace.</summary>
    const float PatienceSeconds = 0.35f;

    const float FadeSeconds = 0.2f;
    const float ExitAfterSeconds = 8;

    readonly UiGroup sign = new() { Alpha = 0 };
    SceneObject coin = null!;
    SceneObject exit = null!;
    float seconds;

    /// <param name="screen">The new one.</param>
    /// <param name="backdrop">Dims the game from the beginning; null: the sign does, once it can be seen.</param>
    protected static SceneObject Build(ShopWaitingScreen screen, Backdrop? backdrop = null)
    {
        screen.Transparent = true;
        return new(screen.GetType().Name)
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen, new HitArea()],
            Children =
            [
                .. backdrop == null ? [] : new[] { backdrop.Object },
                new("Sign")
                {
                    Box = { Anchors = Anchors.Fill },
                    Components = [screen.sign, new Image { Color = Inks.Dim, FillsWindow = true, Enabled = backdrop == null }],
                    Children =
                    [
                        screen.coin = Pieces.Picture(Art.Coin, 190, position: new(0, 60)),
                        Texts.Place(Texts.Value(50), "shop/wait", Anchors.Center, new(800, 90), new(0, -110)),
                        screen.exit = Pieces.RoundButton("Leave", ButtonStyle.Coral, 112, Art.Close, screen.Close).At(Anchors.Center, 0, -260),
                    ],
                },
            ],
        };
    }

    protected override void OnStarted() => exit.Active = AndroidBackClosesScreen = false;

    protected override void OnFrame(float delta)
    {
        // While the store asks, or a popup tells how it ended, the player does not wait.
        seconds = this.IsInFront() ? seconds + delta : 0;
        sign.Alpha = Math.Clamp((seconds - PatienceSeconds) / FadeSeconds, 0, 1);
        coin.Degrees = new(0, seconds * 200 % 360, 0);
        exit.Active = AndroidBackClosesScreen = seconds > ExitAfterSeconds;
    }
}
