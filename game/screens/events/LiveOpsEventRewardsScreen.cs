/*
 * Shows one prize with its amount and sparks, waits for a moment or a tap, then leaves. The
 * template builds the tree and stores its parts in the fields of the screen, OnScreenLoaded fills
 * them from the intent and starts the run that times the show. A prize of coins gets a second
 * step, in which MoveCoinsToBalanceBar sends them to the coin bar. The task behind skipped is
 * shared by both waits, so one tap ends whatever is left of the show.
 */
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>
/// Celebrates the prize of a goal for a moment in the light of the win behind it, and lets coins fly into their bar. The
/// player has it already; a tap ends the show.
/// </summary>
public sealed class LiveOpsEventRewardsScreen : UIScreen<LiveOpsEventRewardsScreenIntent>, IPressable
{
    const double IdleSeconds = 1.6;
    const float AppearSeconds = 0.3f;
    const float VanishSeconds = 0.16f;

    static readonly ParticleSettings Sparks = MapEffects.Sparks with { Rate = 16, Duration = 0, Lifetime = (0.6f, 1.2f), Size = (34, 80), ShapeSize = new(560, 480) };

    public static readonly Template<LiveOpsEventRewardsScreen> Template = new(screen =>
    {
        screen.Transparent = true;
        screen.balanceBar = CoinsBalanceBar.Template.Create();
        screen.coinsAnimator = FlyingCoinsAnimator.Template.Create();
        return new("Event Reward")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen, new HitArea()],
            Children =
            [
                new Backdrop(screen).Object,
                screen.show = new("Show")
                {
                    Components = [screen.fade, screen.unpacked],
                    Children =
                    [
                        new("Item") { Box = { Size = new(400) }, Components = [screen.item = new Image()] },
                        new("Sparks") { Components = [screen.sparks] },
                        Texts.Place(screen.amount = Texts.Value(110), null, Anchors.MiddleAt(0.5f, 0.5f), new(500, 130), new(0, -260)),
                    ],
                },
                screen.balanceBar.Object.At(Anchors.Top, 0, -61),
                screen.coinsAnimator.Object,
            ],
        };
    });

    /// <summary>
    /// Completed by the first touch and never reset, so a tap during the first wait also cuts the
    /// second short.
    /// </summary>
    readonly TaskCompletionSource skipped = new();
    readonly UiGroup fade = new();
    readonly Particles sparks = new() { Settings = Sparks };
    readonly SoundEffectPlayer unpacked = GameMixer.Player("chest");
    SceneObject show = null!;
    Image item = null!;
    Label amount = null!;
    CoinsBalanceBar balanceBar = null!;
    FlyingCoinsAnimator coinsAnimator = null!;
    [Service] readonly CoinsBalanceBarModel balanceBarModel = null!;

    bool AreCoins => Intent.ItemId == InventoryItemIds.Coins;

    /// <summary>
    /// Further taps find the task completed already; TrySetResult ignores them where SetResult
    /// would throw.
    /// </summary>
    void IPressable.PointerDown(PointerEvent e) => skipped.TrySetResult();

    /// <summary>
    /// Shrinks and fades the prize together. Both take equally long, so awaiting the fade is
    /// enough. The coin bar and the flying coins are not below the show object and do not fade with
    /// it.
    /// </summary>
    public override async Task StartCloseAnimation()
    {
        _ = show.ScaleTo(0.92f, VanishSeconds).Ease(Ease.InQuad);
        await fade.FadeTo(0, VanishSeconds).Ease(Ease.InQuad);
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        item.Sprite = Art.Item(Intent.ItemId);
        (amount.Text, amount.Outline) = (Texts.Number(Intent.Amount), new(Inks.Ink));
        balanceBar.Show(AreCoins);
        // The bar starts from the balance without the prize, so that the coins have something to
        // add: with 1200 seen coins and a prize of 200 it starts at 1000.
        balanceBar.SetCountInstant(balanceBarModel.SeenCoins - Intent.Amount);
        show.Scale = new(0.3f);
        show.ScaleTo(1, AppearSeconds).Ease(Ease.OutBack);
        unpacked.Play();
        sparks.Play();
        Run(async stop =>
        {
            // Whichever comes first ends the wait, the time or a tap.
            await Task.WhenAny(Wait.Seconds(IdleSeconds, stop).AsTask(), skipped.Task);
            // The coins are sent off before the wait looks at the tap, so ReleaseCoinBars is
            // handed to the bar even if the player has tapped already. In that case the screen
            // leaves without waiting for the flight.
            if (AreCoins) await Task.WhenAny(MoveCoinsToBalanceBar().OrGoOn(), skipped.Task);
            Leave();
        });
    }

    /// <summary>
    /// The picture of the prize fades out while the coins leave from its place. The returned task
    /// is that of the bar, not of the fade.
    /// </summary>
    Task MoveCoinsToBalanceBar()
    {
        _ = item.FadeTo(0, 0.4f);
        return balanceBar.Receive(coinsAnimator, item.Object, 0, Intent.ReleaseCoinBars);
    }
}
