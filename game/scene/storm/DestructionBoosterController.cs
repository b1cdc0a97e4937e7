using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>
/// A storm over the board: clouds come in, bolts strike the chosen tiles off it, a few at a time and ever faster, and it
/// clears up again. A tile is gone from the game when it has fallen off the screen.
/// </summary>
public sealed class DestructionBoosterController : Component
{
    const int MaxPossibleTargetsPerStrike = 3;
    const float DelayAfterOpenBeforeStriking = 0.5f;
    const float DelayAfterAllStrikes = 0.25f;
    const float BaseDelayBetweenStrikes = 0.12f;
    const float ShowSeconds = 0.4f;
    const float HideSeconds = 0.35f;
    const float ShakeSeconds = 0.4f;
    const float FallSeconds = 0.6f;
    const float FallTo = -1300;
    const float AboveView = 620;

    /// <summary>A tile that is lower lies wholly below the clouds.</summary>
    const float CloudsEnd = 350;

    /// <summary>Before the tiles, behind the hand bar and the goals.</summary>
    const float Near = -3000;

    static readonly float[] AddedStrikeDelayValues = [0.25f, 0.2f, 0.12f, 0.1f, 0.08f, 0.05f];

    static readonly Color Sheet = Color.Parse("#1E2A6B").WithAlpha(0.45f);

    static readonly ParticleSettings Rain = new()
    {
        Sprite = Art.Drop,
        Maximum = 180,
        Rate = 150,
        Lifetime = (1, 1.2f),
        Speed = (0, 0),
        Size = (7, 13),
        Rotation = (-8, -8),
        Shape = ParticleShape.Box,
        ShapeSize = new(700, 60),
        Gravity = new(-420, -3000),
        Colors = [Color.White.WithAlpha(0.7f), Color.White.WithAlpha(0.4f)],
    };

    public static readonly Template<DestructionBoosterController> Template = new(storm => new("Storm")
    {
        Components = [storm],
        Children =
        [
            new("Sheet") { Components = [storm.sheet = new Image { Color = Sheet.WithAlpha(0), Order = -1, FillsWindow = true }], Box = { Size = new(1080, 1920) } },
            new("Rain") { Position = new(140, 1050, 0), Components = [storm.rain = new Particles { Settings = Rain, Order = -1 }] },
            storm.bolts = new("Bolts") { Position = new(0, 0, Near) },
            storm.clouds = new("Clouds")
            {
                Position = new(0, AboveView, Near),
                Children =
                [
                    Cloud(400, new(-380, 700), Color.Parse("#C4C4EC")),
                    Cloud(380, new(400, 690), Color.Parse("#C4C4EC")),
                    Cloud(800, new(20, 680), Color.White),
                ],
            },
        ],
    });

    [Service] readonly SoundsContainer sounds = null!;
    [Service] readonly MainGame mainGame = null!;
    readonly List<LightningController> pool = [];
    Image sheet = null!;
    Particles rain = null!;
    SceneObject bolts = null!;
    SceneObject clouds = null!;

    /// <summary>Ends when the storm is over and the last tile has fallen. Also ends with the scene.</summary>
    public Task Act(IReadOnlyList<BaseTileView> targetTileViews)
    {
        var over = new TaskCompletionSource();
        if (!IsRunning) return Task.CompletedTask;
        Run(async stop =>
        {
            try
            {
                await Rage(targetTileViews, stop);
            }
            finally
            {
                over.SetResult();
            }
        });
        return over.Task;
    }

    protected override void OnCreated()
    {
        while (pool.Count < MaxPossibleTargetsPerStrike)
        {
            var bolt = LightningController.Template.Create();
            pool.Add(bolt);
            bolts.Add(bolt.Object);
        }
    }

    static SceneObject Cloud(float width, Vector2 position, Color color) => new("Cloud")
    {
        Position = new(position, 0),
        Box = { Size = new(width, width * 300 / 560) },
        Components = [new Image { Sprite = Art.StormCloud, Color = color }],
    };

    async Task Rage(IReadOnlyList<BaseTileView> views, CancellationToken stop)
    {
        // At the edge of the clouds a bolt is too short to be seen: the first one strikes far below.
        var lowest = views.MinBy(view => view.Object.WorldPosition.Y);
        var targets = new Queue<BaseTileView>(views.OrderBy(view => view != lowest));
        Art.Bolt.PaintAhead();
        Open(true);
        foreach (var view in targets) view.BoosterDestructionFXController?.StartShaking();
        try
        {
            await Wait.Seconds(ShowSeconds + DelayAfterOpenBeforeStriking, stop);
            for (var wave = 0; targets.Count > 0; wave++)
            {
                Strike(targets);
                if (targets.Count > 0) await Wait.Seconds(BaseDelayBetweenStrikes + AddedStrikeDelayValues[Math.Min(wave, AddedStrikeDelayValues.Length - 1)], stop);
            }

            await Wait.Seconds(DelayAfterAllStrikes, stop);
        }
        finally
        {
            if (Object.Exists()) Open(false);
        }

        // By now it has cleared up, too.
        await Wait.Seconds(ShakeSeconds + FallSeconds - DelayAfterAllStrikes, stop);
    }

    void Open(bool isOpen)
    {
        Tween.KillAll(clouds);
        clouds.MoveLocalTo(new(0, isOpen ? 0 : AboveView, Near), isOpen ? ShowSeconds : HideSeconds).Ease(isOpen ? Ease.OutBack : Ease.InQuad);
        Tween.KillAll(sheet);
        sheet.FadeTo(isOpen ? Sheet.A : 0, ShowSeconds);
        Tween.KillAll(rain);
        rain.FadeTo(isOpen ? 1 : 0, ShowSeconds);
        if (isOpen) rain.Play();
        else rain.Stop();
    }

    /// <summary>One wave: one to three tiles at once.</summary>
    void Strike(Queue<BaseTileView> targets)
    {
        var count = Math.Min(targets.Count, App.Current.Random.Next(1, MaxPossibleTargetsPerStrike + 1));
        sounds.SoundThunder.Play();
        clouds.ShakePosition(0.2f, new Vector3(14, 8, 0), shakes: 12, randomness: 60);
        for (var i = 0; i < count; i++)
        {
            var view = targets.Dequeue();
            if (view is not { Tile: { } tile }) continue;
            var target = view.Object.WorldPosition with { Z = Near };
            pool[i].DoStrikeAnimation(new(target.X * 0.5f, 720, Near), target);
            tile.InvokeCollectedByDestruction();
            FallOff(view, tile).Forget();
        }
    }

    /// <summary>The tile is shaken loose and falls off the screen.</summary>
    async Task FallOff(BaseTileView view, Tile tile)
    {
        var (body, rotation) = (view.Object, view.Object.Rotation);
        try
        {
            view.EnableCollider(false);
            view.BoosterDestructionFXController?.DoStrike();
            body.WorldPosition = body.WorldPosition with { Z = Near + 1 };
            await body.ShakePosition(ShakeSeconds, new Vector3(30, 0, 0), shakes: 10, randomness: 1).Ended;
            var turn = App.Current.Random.Range(-20f, 20f);
            await new Sequence()
                .Then(Tween.To(body, () => body.WorldPosition.Y, Lower, FallTo, FallSeconds).Ease(Ease.InQuart))
                .With(body.TurnTo(body.Degrees + new Vector3(0, 0, turn), FallSeconds).Ease(Ease.InQuad))
                .Ended;
        }
        finally
        {
            if (body.Exists()) body.Rotation = rotation;
            tile.State = TileStates.Destroyed;
        }

        // Out from behind the clouds, then in front of the hand bar.
        void Lower(float y)
        {
            body.WorldPosition = body.WorldPosition with { Y = y };
            if (y < CloudsEnd && mainGame.HandView is { } hand && body.Parent != hand.TilesParent) view.SetParent(hand.TilesParent);
        }
    }
}
