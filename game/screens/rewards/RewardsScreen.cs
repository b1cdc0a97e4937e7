/*
 * Flies a backpack in, lets prizes rise out of it and sends them off when the player claims them.
 * OnScreenLoading fills in the prizes and plans the path, on both of which the Opening clip draws.
 * The state graph then plays that clip, which poses the backpack, fades in the rest and calls
 * ShowItems on the way. Close starts DeliverAndClose, which ends the opening, waits for the
 * delivery or a tap, whichever comes first, and leaves. The task for callers completes only when
 * the screen is destroyed.
 */
using System.Numerics;
using Engine;
using Halvark;
using Halvark.TechArt;

namespace Tiles;

/// <summary>
/// A backpack comes in, and prizes rise out of it. Whoever opens the screen gives them once it has closed; until then it
/// sends them to where they will be kept. A tap ends every show.
/// </summary>
public sealed class RewardsScreen : AddressableUiScreen<RewardsScreenIntent>, IPressable
{
    const string HideBackpackBeforeClose = "HideBackpackBeforeClose";
    const float OpenLength = 0.9f;
    const float BackpackHeight = 606;

    /// <summary>
    /// This name and the next must match states in Graph, because SkipOpening and HideBackpack
    /// compare or wait by hash.
    /// </summary>
    static readonly int Open = NameHash.Of("Open");
    static readonly int BackpackHidden = NameHash.Of("Idle After Hiding Backpack");
    static readonly Vector3 BackpackPlace = new(0, -396, 0);

    static readonly ParticleSettings Twinkling = MapEffects.Sparks with { Rate = 7, Duration = 0, Size = (30, 74), ShapeSize = new(380, 260), Lifetime = (0.7f, 1.4f) };

    /// <summary>
    /// The backpack arrives at 0.6 seconds, and the button grows from 0.62. ShowItems comes at 0.5,
    /// when the backpack has covered over 99% of its way: the part is 0.83, and 1 - 0.17 cubed is
    /// about 0.995.
    /// </summary>
    static readonly Clip<RewardsScreen> Opening = new("Opening", OpenLength)
    {
        Tracks =
        [
            new((screen, alpha) => screen.background.Alpha = alpha, Curve.Smooth(0, 1, 0.2f)),
            new((screen, alpha) => screen.rays.Alpha = alpha, new Curve(new(0.3f, 0), new(0.7f, 0.6f))),
            new((screen, alpha) => screen.ribbonFade.Alpha = alpha, new Curve(new(0.3f, 0), new(0.5f, 1))),
            new((screen, time) => screen.PoseBackpack(time / 0.6f), Curve.Linear(0, OpenLength, OpenLength)),
            new((screen, scale) => screen.SetButtonScale(scale), new Curve(new(0.62f, 0, 0, 6), new(0.8f, 1.06f), new(0.9f, 1))),
        ],
        Calls = [new(0.5f, screen => screen.ShowItems())],
    };

    /// <summary>It drops out of the picture.</summary>
    static readonly Clip<RewardsScreen> HidingBackpack = new("Hiding Backpack", 0.25f)
    {
        Tracks =
        [
            new((screen, alpha) => screen.background.Alpha = alpha, Curve.Smooth(1, 0, 0.25f)),
            new((screen, y) => screen.PlaceBackpack(BackpackPlace + new Vector3(0, y, 0), 1), new Curve(new(0, 0), new(0.08f, 36), new(0.25f, -1000, -9000, 0))),
        ],
    };

    static readonly Clip<RewardsScreen> Closing = new("Closing", 0.16f) { Tracks = [new((screen, alpha) => screen.all.Alpha = alpha, Curve.Smooth(1, 0, 0.16f))] };

    /// <summary>
    /// The backpack can be hidden only from Idle, which is why the opening has to be over before a
    /// delivery triggers it. Close names no state to come from.
    /// </summary>
    static readonly StateGraph<RewardsScreen> Graph = new()
    {
        States =
        [
            new("Hidden"), new("Open") { Clip = Opening, Next = "Idle" }, new("Idle"),
            new("Hide Backpack before close") { Clip = HidingBackpack, Next = "Idle After Hiding Backpack" }, new("Idle After Hiding Backpack"),
            new("Close") { Clip = Closing, Next = "Off" }, new("Off"),
        ],
        Transitions =
        [
            new("Open") { From = "Hidden", On = "Open" },
            new("Hide Backpack before close") { From = "Idle", On = HideBackpackBeforeClose },
            new("Close") { On = "Close" },
        ],
    };

    public static readonly Template<RewardsScreen> Template = new(screen =>
    {
        screen.Transparent = true;
        screen.items = ItemRewardContainerView.Template.Create();
        screen.balanceBar = CoinsBalanceBar.Template.Create();
        screen.coinsAnimator = FlyingCoinsAnimator.Template.Create();
        // The children below put the prizes between these two pictures, so that they seem to rise
        // from inside. PlaceBackpack has to move both alike.
        screen.backpack = [Pieces.Picture(Art.BackpackBack, BackpackHeight), Pieces.Picture(Art.BackpackFront, BackpackHeight)];
        screen.backpack[0].Add(new SceneObject("Light") { Box = { Size = new(520, 300), Position = new(0, 66) }, Components = [screen.light] });
        screen.backpack[1].Add(new SceneObject("Sparks") { Position = new(0, 170, 0), Components = [screen.sparks] });
        return new("Rewards")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen, screen.all, screen.animator = new(Graph), screen.chestOpened],
            Children =
            [
                (screen.backdrop = new(screen)).Object,
                new("Background")
                {
                    Box = { Anchors = Anchors.Fill },
                    Components = [screen.background, new HitArea()],
                    Children = [new("Light") { Components = [screen.rays], Children = [Rays.Create(1640, Color.White, new(0, -160))] }],
                },
                screen.ribbon = new("Ribbon")
                {
                    Active = false,
                    Box = { Size = new(820, 165), Position = new(0, 560) },
                    Components = [screen.ribbonFade, new Image { Sprite = Art.Ribbon }],
                    Children = [PopupFrame.Title("")],
                },
                screen.backpack[0],
                screen.items.Object.At(Anchors.At(0.5f, 0.5f), 0, -76),
                screen.backpack[1],
                screen.claimButton = Pieces.TextButton(ButtonStyle.Green, new(576, 168), 76, "rewards/claim", screen.Close).At(Anchors.Bottom, 0, 33),
                screen.balanceBar.Object.At(Anchors.TopLeft, 30, -38),
                screen.coinsAnimator.Object,
            ],
        };
    });

    readonly UiGroup all = new();
    /// <summary>
    /// This group and the next two start clear, and tracks of the Opening clip raise them.
    /// </summary>
    readonly UiGroup background = new() { Alpha = 0 };
    readonly UiGroup rays = new() { Alpha = 0 };
    readonly UiGroup ribbonFade = new() { Alpha = 0 };
    readonly Image light = new() { Sprite = Art.Glow, Color = Color.Parse("#FFEFA8").WithAlpha(0) };
    readonly Particles sparks = new() { Settings = Twinkling };
    readonly BezierPath backpackPath = new() { PixelsPerUnit = 1 };
    readonly SoundEffectPlayer chestOpened = GameMixer.Player("chest");
    readonly TaskCompletionSource closed = new();
    readonly TaskCompletionSource skipped = new();
    Animator animator = null!;
    Backdrop backdrop = null!;

    /// <summary>What lies behind the prizes and what before them.</summary>
    SceneObject[] backpack = [];

    SceneObject ribbon = null!;
    SceneObject claimButton = null!;
    ItemRewardContainerView items = null!;
    CoinsBalanceBar balanceBar = null!;
    FlyingCoinsAnimator coinsAnimator = null!;
    [Service] readonly IInventory playerInventory = null!;
    [Service] readonly CoinsBalanceBarModel balanceBarModel = null!;
    bool isDeliveringRewards;

    /// <summary>Completes when the screen is gone, whatever took it away.</summary>
    public Task CloseAnimationTask => closed.Task;

    bool AreGiven => Intent.ReleaseCoinBars != null;

    /// <summary>
    /// Zero when the reward has no entry for coins; Find stops at the first, so a second would not
    /// count.
    /// </summary>
    int Coins => Intent.RewardResultData.Items.Find(item => item.Id == InventoryItemIds.Coins)?.Count ?? 0;

    /// <summary>
    /// Does not wait, as Close returns nothing; whoever needs the end awaits CloseAnimationTask.
    /// </summary>
    public override void Close() => DeliverAndClose().Forget();

    void IPressable.PointerDown(PointerEvent e)
    {
        // During the delivery a tap completes the task that DeliverAndClose waits for; before it,
        // a tap only ends the opening. TrySetResult lets further taps pass without an exception.
        if (isDeliveringRewards) skipped.TrySetResult();
        else SkipOpening();
    }

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        items.SetReward(Intent.RewardResultData);
        // The first child of the ribbon must stay the title from the template, as its label is
        // looked up there. Without a title the ribbon stays inactive.
        if (Intent.Title is { } title) (ribbon.Active, ribbon.Children[0].Get<LocalisedLabel>()!.Term) = (true, title);
        if (Intent.AnimationParams is { IsFromGtBar: true })
        {
            // The result behind it lends its light.
            rays.Object.Active = false;
            balanceBar.Object.At(Anchors.Top, 0, -61);
        }

        balanceBar.Show(Coins > 0);
        // Coins the player has already are taken off the count first: with 500 seen and 50 in the
        // prize, the bar starts at 450.
        if (AreGiven) balanceBar.SetCountInstant(balanceBarModel.SeenCoins - Coins);
        PlanBackpackPath(Intent.AnimationParams);
        // Needs the path from the line above, and puts the backpack at its start, at 0.3 of its
        // size.
        PoseBackpack(0);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Set here and not in DeliverAndClose, so that waiting callers go on even if something
        // else removes the screen.
        closed.TrySetResult();
    }

    async Task DeliverAndClose()
    {
        // A second press or call ends here. The flag is set before the first await, and it also
        // changes what a tap does in PointerDown.
        if (isDeliveringRewards) return;
        isDeliveringRewards = true;
        SkipOpening();
        // WhenAny cancels nothing: after a tap the delivery may still be running while the screen
        // leaves.
        await Task.WhenAny(DeliverRewards().OrGoOn(), skipped.Task);
        Leave();
    }

    void SkipOpening()
    {
        // The whole length is enough to reach the end of the clip from any point in it. In other
        // states nothing happens.
        if (animator.Current().NameHash == Open) animator.Advance(OpenLength);
    }

    /// <summary>Over a game the power-ups go to their buttons, for which the backpack makes way.</summary>
    async Task DeliverRewards()
    {
        HideButton();
        if (Navigation.GetScreenByTypeFromStack(typeof(GameScreen)) is GameScreen gameScreen)
        {
            backdrop.Vanish();
            await HideBackpack();
            // Power-ups and coins set off together, and the delivery lasts as long as the slower
            // of them.
            await Task.WhenAll(items.MoveItemsToSlots(gameScreen.PowerUpViewsContainer, playerInventory, Intent.RewardResultData, AreGiven), MoveCoinsToBalanceBar());
            return;
        }

        // The sinking is not awaited; only the coins, and the backpack before the end of a
        // chapter, hold up the closing.
        items.PlayHideAnimation();
        await MoveCoinsToBalanceBar();
        if (Intent.AnimationParams is { ShouldShowChapterCompleteFlow: true }) await HideBackpack();
    }

    /// <summary>
    /// Starts from 1 whatever the button shows, which fits because the opening has been brought to
    /// its end before.
    /// </summary>
    void HideButton() => Tween.To(claimButton, () => 1f, SetButtonScale, 0, 0.12f);

    Task HideBackpack()
    {
        animator.Trigger(HideBackpackBeforeClose);
        // Completes in the state after the clip, so the backpack has dropped out of view by then.
        return animator.WaitForState(BackpackHidden);
    }

    async Task MoveCoinsToBalanceBar()
    {
        // The container makes no view for a count of zero, so then there is nothing to fly and the
        // method returns at once.
        if (items.Coins is not { } coins) return;
        coins.HideAsCoin();
        // Coins the player has already go in as 0, together with the action that frees the coin
        // bars; otherwise their number goes in and the action is null.
        await balanceBar.Receive(coinsAnimator, coins.Picture, AreGiven ? 0 : Coins, Intent.ReleaseCoinBars);
    }

    void ShowItems()
    {
        chestOpened.Play();
        light.FadeTo(1, 0.4f);
        sparks.Play();
        items.PlayShowAnimation();
    }

    /// <summary>Leaves the start sideways and comes to its place from above or below.</summary>
    void PlanBackpackPath(RewardScreenAnimationParams? animationParams)
    {
        // Without parameters the start lies straight below the place. Otherwise the screen point
        // goes through the reference camera and then into this screen's own coordinates.
        var start = animationParams == null ? BackpackPlace with { Y = -1400 } : Object.ToLocal(animationParams.ReferenceCamera.OnPlane(animationParams.BackpackStartScreenPosition));
        var (way, size) = (BackpackPlace - start, Object.Box.Rect.Size);
        // Each part of the handle depends on the distance along the other axis. From straight
        // below on a 1080 by 1920 screen the way is (0, 1004), so x is 360 * 1 and y is -960 *
        // 0.1, which gives (360, -96): out to the side, then in from below.
        var handle = new Vector3(
            Sign(way.X) * size.X / 3 * Part(way.Y / (size.Y / 3)), -0.5f * size.Y * Sign(way.Y) * Part(way.X / size.X), 0);
        backpackPath.SetPoints([start, BackpackPlace], [start, BackpackPlace + handle], [start + handle, BackpackPlace]);

        // Zero counts as positive, and Part never falls below 0.1, so the handle keeps some length
        // on both axes even when the way is straight.
        static float Sign(float value) => value < 0 ? -1 : 1;
        static float Part(float value) => Math.Clamp(MathF.Abs(value), 0.1f, 1);
    }

    void PoseBackpack(float part)
    {
        // Fast at first, then slowing: a part of 0.5 gives 1 - 0.125 = 0.875 of the way and a
        // scale of about 0.91. The clamp matters because the clip runs on to 0.9 / 0.6 = 1.5.
        var left = 1 - Math.Clamp(part, 0, 1);
        var way = 1 - left * left * left;
        PlaceBackpack(backpackPath.Interpolate(way), 0.3f + 0.7f * way);
    }

    void PlaceBackpack(Vector3 position, float scale)
    {
        foreach (var part in backpack) (part.Position, part.Scale) = (position, new(scale));
    }

    void SetButtonScale(float scale)
    {
        // At zero the button is switched off, which keeps it out of play until the opening brings
        // it in and again once HideButton has run.
        claimButton.Active = scale > 0;
        claimButton.Scale = new(scale);
    }
}
