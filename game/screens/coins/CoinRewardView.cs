/*
 * Shows a won amount as three coins above a ribbon, and is invisible until Appear fades it in.
 * Appear drops the coins and counts up; ShowMultiplierText and then ExpandTo turn the amount into
 * the product, and HideAsCoin fades the coins when they fly off. The number shown is kept in one
 * field that SetCount writes together with the text, so the counting always goes on from what is
 * seen.
 */
using System.Numerics;
using Engine;
using Halvark;

namespace Tiles;

/// <summary>A pile of coins on a ribbon that tells how many they are.</summary>
public sealed class CoinRewardView : Component
{
    const float DropSeconds = 0.25f;
    const float SecondsBetween = 0.08f;
    const float DropHeight = 420;
    const float CountingSeconds = 0.4f;

    public static readonly Template<CoinRewardView> Template = new(view =>
    {
        // The large coin must stay last: MainCoin takes the last one, and the order sets the
        // delays of the drop.
        view.coins = [Coin(226, new(-196, 172), 14), Coin(226, new(196, 172), -14), Coin(332, new(0, 226), 0)];
        view.textCount.Outline = view.multiplierText.Outline = new(Inks.Coral);
        return new("Coins")
        {
            Box = { Size = new(800, 178) },
            Components = [view, view.fade, view.dropped],
            Children =
            [
                .. view.coins,
                view.ribbon = new("Ribbon") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Sprite = Art.Ribbon }] },
                view.count = Texts.Place(view.textCount, null, Anchors.Center, new(360, 130), new(0, 16)),
                view.multiplier = Texts.Place(view.multiplierText, null, Anchors.Center, new(180, 120), new(150, 16)),
            ],
        };

        static SceneObject Coin(float size, Vector2 place, float degrees)
        {
            // Coins start clear, as each fades in by itself when its turn comes.
            var coin = Pieces.Picture(Art.Coin, size, Color.White.WithAlpha(0), place);
            coin.Degrees = new(0, 0, degrees);
            return coin;
        }
    });

    readonly Label textCount = Texts.Title(100);
    readonly Label multiplierText = Texts.Title(76);
    readonly UiGroup fade = new() { Alpha = 0 };
    readonly SoundEffectPlayer dropped = GameMixer.Player("coin", pitchVariation: 0.08f);
    SceneObject[] coins = [];
    SceneObject ribbon = null!;
    SceneObject count = null!;
    SceneObject multiplier = null!;
    int shown;

    /// <summary>From where the coins fly.</summary>
    public SceneObject MainCoin => coins[^1];

    protected override void OnCreated()
    {
        multiplierText.Color = Color.Parse("#FFD34D");
        multiplier.Active = false;
    }

    /// <summary>The coins drop in, the large one last, and the amount counts up.</summary>
    public void Appear(int amount)
    {
        ribbon.Scale = new(0.85f);
        ribbon.ScaleTo(1, DropSeconds).Ease(Ease.OutBack);
        fade.FadeTo(1, 0.1f);
        for (var i = 0; i < coins.Length; i++)
        {
            // The resting place is read before the coin is lifted, as the drop has to end there.
            // The delays are 0.1, 0.18 and 0.26 s, so the large coin lands at about 0.51 s.
            var (coin, place, delay) = (coins[i], coins[i].Position, 0.1f + i * SecondsBetween);
            coin.Position = place + new Vector3(0, DropHeight, 0);
            coin.MoveLocalTo(place, DropSeconds).Ease(Ease.OutBack).Delay(delay);
            coin.Get<Image>()!.FadeTo(1, 0.1f).Delay(delay);
            // The sound comes half way through each drop, at about 0.23, 0.31 and 0.39 s.
            _ = new Sequence().Pause(delay + DropSeconds / 2).Call(dropped.Play);
        }

        // Sets the start of the count, which the tween reads from the shown number; it runs from
        // 0.3 to 0.7 s.
        SetCount(0);
        Tween.To(this, () => shown, SetCount, amount, CountingSeconds).Delay(0.3f);
    }

    public void SetCount(int amount)
    {
        shown = amount;
        textCount.Text = Texts.Number(amount);
    }

    /// <summary>Beside the amount, which moves aside for it.</summary>
    public void ShowMultiplierText(string text)
    {
        multiplierText.Text = text;
        multiplier.Active = true;
        multiplier.Scale = new(1.6f);
        multiplier.ScaleTo(1, 0.18f).Ease(Ease.InQuad);
        // Only X changes, so the amount keeps its height; ExpandTo brings it back to 0.
        count.MoveLocalTo(count.Position with { X = -60 }, 0.18f);
    }

    /// <summary>The amount takes the multiplier in and swells to the product.</summary>
    public Task ExpandTo(int product)
    {
        multiplier.ScaleTo(0, 0.16f).Ease(Ease.InBack);
        count.MoveLocalTo(count.Position with { X = 0 }, 0.16f);
        // The product replaces the amount at 0.12 s, while the multiplier is still shrinking. With
        // the swelling and the last pause the task takes about 0.62 s, and the amount stays at
        // 1.25 of its size.
        return new Sequence()
            .Pause(0.12f)
            .Call(() => SetCount(product))
            .Then(count.ScaleTo(1.25f, 0.2f).Ease(Ease.OutBack))
            .Pause(0.3f)
            .Ended;
    }

    /// <summary>The coins are on their way.</summary>
    public void HideAsCoin()
    {
        // Only the coins fade; the ribbon and the amount stay.
        foreach (var coin in coins) coin.Get<Image>()!.FadeTo(0, 0.4f);
    }
}
