/*
 * Flies pooled coins along one Bezier curve between two scene objects while navigation, tiles and
 * power-ups are blocked. DoAnimation converts both ends to local space, starts a staggered
 * MoveCoin for each coin and completes when all are done. MoveCoin borrows an inactive coin, or
 * adds one to the pool, and gives it back by switching it off. WaitForFirstCoin lets a caller act
 * at the first landing, and has to be called after DoAnimation has begun.
 */
using System.Numerics;
using Engine;
using Halvark;
using Halvark.TechArt;

namespace Tiles;

/// <summary>Lets coins fly from one place of a screen to another.</summary>
public sealed class FlyingCoinsAnimator : Component
{
    const string BlockReason = "flying_coins_animation_in_progress";
    const int InitialPoolSize = 3;
    const float SizeSeconds = 0.2f;

    /// <summary>The part of the first coin's way after which the target lights up.</summary>
    const float HitAt = 0.9f;

    public static readonly Template<FlyingCoinsAnimator> Template = new(flying => new("Flying Coins")
    {
        Box = { Anchors = Anchors.Fill },
        Components = [flying, flying.landed],
        Children = [new("Hit") { Components = [flying.hit] }],
    });

    readonly SoundEffectPlayer landed = GameMixer.Player("coin", pitchVariation: 0.08f);
    readonly Particles hit = new() { Settings = CoinEffects.Hit };
    readonly List<FlyingCoin> coinPool = [];
    readonly List<Sequence> flights = [];
    TaskCompletionSource firstLanded = new();
    [Service] readonly Blocks blocks = null!;

    /// <summary>Nothing else can be touched meanwhile, so that nothing is paid for twice.</summary>
    public async Task DoAnimation(FlyingCoinAnimParams animParams, SceneObject startPoint, SceneObject endPoint, bool playSound)
    {
        // Keeps its own source, since a later flight replaces the field. The finally block
        // completes this one even with zero coins or after a failure, so nobody waits for ever.
        var first = firstLanded = new();
        SetInputBlocked(true);
        try
        {
            var (start, end) = (Object.ToLocal(startPoint.WorldPosition), Object.ToLocal(endPoint.WorldPosition));
            var path = new BezierPath { PixelsPerUnit = 1 };
            // Handles are positions, not offsets, so each is added to its point. The start has no
            // way in and the end no way out, so those handles lie on the points themselves.
            path.SetPoints(
                [start, end], [start, end + new Vector3(animParams.EndHandleIn, 0)], [start + new Vector3(animParams.StartHandleOut, 0), end]);
            await Task.WhenAll(Enumerable.Range(0, animParams.Coins).Select(i => MoveCoin(animParams, path, i, playSound)));
        }
        finally
        {
            first.TrySetResult();
            SetInputBlocked(false);
        }
    }

    /// <summary>Completes when the first coin of the last flight is there, or none will be.</summary>
    public Task WaitForFirstCoin() => firstLanded.Task;

    protected override void OnCreated()
    {
        for (var i = 0; i < InitialPoolSize; i++) AddCoin();
    }

    protected override void OnDestroyed()
    {
        // Goes over a copy, because a flight that ends is removed from the list by MoveCoin, which
        // would break the loop.
        foreach (var flight in flights.ToArray()) flight.Kill();
    }

    async Task MoveCoin(FlyingCoinAnimParams animParams, BezierPath path, int index, bool playSound)
    {
        // Being inactive marks a coin as free. It is switched on before the first await, so the
        // next MoveCoin cannot take the same one.
        var (coin, trail) = coinPool.Find(coin => !coin.Object.Active) ?? AddCoin();
        var (isFirst, isLast) = (index == 0, index == animParams.Coins - 1);
        (coin.Active, coin.Scale, coin.Position) = (true, Vector3.Zero, path.Interpolate(0));
        // With the Win values the third coin waits 0.12 seconds, lands at 0.72 and has shrunk away
        // at 0.92.
        var flight = new Sequence()
            .Pause(index * animParams.IntervalPerCoinMs / 1000f)
            .Call(() =>
            {
                if (isLast) trail.Play();
            })
            .Then(Tween.To(coin, () => 0f, Place, 1, animParams.DurationPerCoinMs / 1000f).Ease(Ease.InOutQuad))
            .With(coin.ScaleTo(1, SizeSeconds).Ease(Ease.OutBack))
            .Call(Land)
            .Then(coin.ScaleTo(0, SizeSeconds).Ease(Ease.InBack));
        flights.Add(flight);
        await flight;
        flights.Remove(flight);
        coin.Active = false;

        void Place(float part)
        {
            coin.Position = path.Interpolate(part);
            // Only the first coin lights up the target, and only once: isFirst is cleared as soon
            // as 0.9 of the way is reached.
            if (!isFirst || part < HitAt) return;
            isFirst = false;
            hit.Object.Position = path.Interpolate(1);
            hit.Play();
        }

        void Land()
        {
            // Each coin tries this on landing; the first one completes it and the rest change
            // nothing.
            firstLanded.TrySetResult();
            trail.Stop();
            if (playSound) landed.Play();
        }
    }

    FlyingCoin AddCoin()
    {
        var trail = new Particles { Settings = CoinEffects.Trail };
        var coin = new FlyingCoin(new("Coin") { Active = false, Components = [trail], Children = [Pieces.Picture(Art.Coin, 76)] }, trail);
        coinPool.Add(coin);
        Object.Add(coin.Object);
        return coin;
    }

    void SetInputBlocked(bool isBlocked)
    {
        blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.SetBlocked(BlockReason, isBlocked);
        blocks.TileInputBlocks.AllTilesBlock.SetBlocked(BlockReason, isBlocked);
        blocks.PowerUpBlocks.SetPowerUpsBlocked(isBlocked, BlockReason);
    }

    sealed record FlyingCoin(SceneObject Object, Particles Trail);
}
