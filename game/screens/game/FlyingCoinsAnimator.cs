/*
 * Sends a handful of coin pictures along an arc from one object to another, with a sound as each
 * lands. The template makes the coins once and hides them, and every flight uses the same ones
 * again. DoAnimation blocks buttons, tiles and power-ups, awaits MoveCoins and lifts the blocks,
 * whether or not the flight succeeded.
 */
using System.Numerics;
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Lets coins fly from one place of a screen to another.</summary>
public sealed class FlyingCoinsAnimator : Component
{
    /// <summary>
    /// The blocks are set and lifted under this same reason, so both calls have to use it.
    /// </summary>
    const string BlockReason = "flying_coins_animation_in_progress";
    const int CoinsCount = 6;
    const float FlightSeconds = 0.45f;
    /// <summary>
    /// With six coins the last one starts after 0.25 seconds and lands after 0.7.
    /// </summary>
    const float SecondsBetween = 0.05f;
    const float ArcHeight = 160;

    public static readonly Template<FlyingCoinsAnimator> Template = new(flying =>
    {
        flying.coins = [.. Enumerable.Range(0, CoinsCount).Select(_ => Pieces.Picture(Art.Coin, 72))];
        foreach (var coin in flying.coins) coin.Active = false;
        return new("Flying Coins") { Box = { Anchors = Anchors.Fill }, Components = [flying, flying.landed], Children = flying.coins };
    });

    readonly SoundEffectPlayer landed = new(new SoundEffect(Sound.File("sounds/coin"), GameMixer.Effects) { PitchVariation = 0.08f });
    SceneObject[] coins = [];
    [Service] readonly Blocks blocks = null!;

    /// <summary>Nothing else can be touched meanwhile, so that nothing is paid for twice.</summary>
    public async Task DoAnimation(SceneObject from, SceneObject to)
    {
        SetInputBlocked(true);
        try
        {
            // Both places are read once at the start; a target that moves during the flight is not
            // followed.
            await MoveCoins(from.WorldPosition, to.WorldPosition);
        }
        finally
        {
            // Also runs when the flight fails or is cancelled, since the game could otherwise not
            // be played on.
            SetInputBlocked(false);
        }
    }

    /// <summary>
    /// Starts all coins at once, each with its own pause, and completes when the last has landed. A
    /// coin waits hidden at the start and becomes visible only when its pause is over.
    /// </summary>
    Task MoveCoins(Vector3 start, Vector3 end) =>
        Task.WhenAll(coins.Select((coin, i) =>
        {
            coin.WorldPosition = start;
            var delay = i * SecondsBetween;
            return new Sequence()
                .Pause(delay)
                .Call(() => coin.Active = true)
                .Then(Tween.To(coin, () => 0f, Place, 1, FlightSeconds).Ease(Ease.InQuad))
                .Call(() => Land(coin))
                .Ended;

            // A straight way plus a sideways bulge from a half sine: nothing at part 0 and 1, the
            // full 160 at 0.5. The coin thus starts and ends exactly on its places.
            void Place(float part) =>
                coin.WorldPosition = start + (end - start) * part + new Vector3(MathF.Sin(part * MathF.PI) * ArcHeight, 0, 0);
        }));

    void SetInputBlocked(bool isBlocked)
    {
        blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.SetBlocked(BlockReason, isBlocked);
        blocks.TileInputBlocks.AllTilesBlock.SetBlocked(BlockReason, isBlocked);
        blocks.PowerUpBlocks.SetPowerUpsBlocked(isBlocked, BlockReason);
    }

    void Land(SceneObject coin)
    {
        coin.Active = false;
        landed.Play();
    }
}
