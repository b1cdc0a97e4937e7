/*
 * Runs the daily gift from arrival to claim while the game is paused. Arrive waits for the clouds
 * to close, reveals the sky and drops three parcels; Choose opens the tapped one and shows the
 * reward from the Intent; Claim plays the way out, gives the reward and leaves. The parcel picked
 * affects only the animation and the analytics, as the reward is fixed beforehand. OnFrame moves
 * the clouds alongside, and the flags keep these steps from running twice or disturbing each
 * other.
 */
using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Three parcels come down from the sky. The player picks one and takes what is in it.</summary>
public sealed class DailyGiftScreen : UIScreen<DailyGiftScreenIntent>
{
    const float SecondsBetweenParcels = 0.5f;
    /// <summary>
    /// The balance bar and both layers of scenery fade for this long together.
    /// </summary>
    const float LeavingSeconds = 0.4f;

    /// <summary>How far the clouds stay in the picture while the player chooses, and how far they drift.</summary>
    const float CloudRemapFloor = 0.08f;
    const float CloudDrift = 0.01f;

    /// <summary>Below the parcels the sky has clouds of its own.</summary>
    const float LowerCloudsSeconds = 1;
    const float CloudsLeavingSeconds = 0.25f;

    static readonly string[] Colors = ["coral", "sea", "gold", "blue"];
    /// <summary>
    /// One place for each parcel, from left to right; the length of this array sets how many fall.
    /// </summary>
    static readonly Vector2[] Places = [new(-330, 660), new(0, 270), new(330, 660)];
    static readonly Sprite Sky = Sprite.Svg("art/parts/sky", 108, 192);
    static readonly Sprite SmallCloud = Sprite.Svg("art/scenery/cloud", 900, 390);
    static readonly Sprite CloudBank = Sprite.Svg("art/scenery/cloudbank", 1200, 340);

    public static readonly Template<DailyGiftScreen> Template = new(screen =>
    {
        // The back button must not skip Claim, which gives the reward.
        screen.AndroidBackClosesScreen = false;
        screen.balanceBar = CoinsBalanceBar.Template.Create();
        screen.coinsAnimator = FlyingCoinsAnimator.Template.Create();
        screen.items = ItemRewardContainerView.Template.Create();
        screen.items.Object.Box.Position = new(0, 120);
        screen.claim = Pieces.TextButton(ButtonStyle.Green, new(560, 166), 76, "gift/claim", screen.ClaimButtonPressed).At(Anchors.Bottom, 0, 160);
        // Stays hidden until Choose has filled the items that Claim reads.
        screen.claim.Active = false;
        screen.clouds = CloudTransitionView.Template.Create();
        // Both layers start unseen, so that the running scene shows until the clouds have closed
        // over it.
        screen.behind.Alpha = screen.before.Alpha = 0;
        return new("Daily Gift")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen],
            Children =
            [
                Scenery("Behind The Prizes", screen.behind,
                    new("Sky") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Sprite = Sky, Fit = ImageFit.Stretch, FillsWindow = true }, new HitArea()] },
                    Pieces.Picture(Art.Glow, 1500, Color.Parse("#FFF6CE"), new(-420, 860)),
                    screen.rays = Pieces.Picture(Art.Rays, 1700, Inks.Sun.WithAlpha(0.45f), new(0, -120)),
                    Pieces.Picture(Art.Glow, 1150, Color.Parse("#FFFBE6").WithAlpha(0.7f), new(0, -120)),
                    Cloud(330, new(-420, 300)), Cloud(300, new(440, 470)), Cloud(240, new(380, -150)), Cloud(220, new(-440, -240)),
                    Clouds(-560, Color.Parse("#BFE0F2"), isMirrored: false),
                    screen.parcelsPlace = new("Parcels") { Box = { Size = default } }),
                screen.items.Object,
                Scenery("Before The Prizes", screen.before,
                    Clouds(-720, Color.Parse("#DCEBFA"), isMirrored: true),
                    Clouds(-860, Color.White, isMirrored: false),
                    new("Ribbon")
                    {
                        Box = { Anchors = Anchors.Top, Size = new(760, 160), Position = new(0, -136) },
                        Components = [new Image { Sprite = Art.Ribbon }],
                        Children = [PopupFrame.Title("gift/title")],
                    }),
                screen.claim,
                screen.balanceBar.Object.At(Anchors.TopLeft, 30, -20),
                screen.coinsAnimator.Object,
                screen.clouds.Object,
            ],
        };
    });

    readonly List<Parcel> parcels = [];
    /// <summary>
    /// Two layers, because the prizes lie between them and must stay visible while both fade away.
    /// </summary>
    readonly UiGroup behind = new();
    readonly UiGroup before = new();
    [Service] readonly DailyGiftFlow dailyGiftFlow = null!;
    [Service] readonly GamePause gamePause = null!;
    [Service] readonly NavigationContainer navigationContainer = null!;
    [Service] readonly SceneCameraProvider sceneCameraProvider = null!;
    [Service] readonly IInventory inventory = null!;
    SceneObject rays = null!, parcelsPlace = null!, claim = null!;
    ItemRewardContainerView items = null!;
    CoinsBalanceBar balanceBar = null!;
    FlyingCoinsAnimator coinsAnimator = null!;
    CloudTransitionView clouds = null!;
    /// <summary>
    /// Each flag turns true once and never back, so an instance plays through a single gift. The
    /// time counts from hasArrived.
    /// </summary>
    bool isChosen, isClaimed, hasArrived, isLeaving;
    float time;

    public override void OnClose()
    {
        // Releases the pause that OnScreenLoaded set, under the same name.
        gamePause.SetPause(false, TileGameScreenNames.DailyGift);
        base.OnClose();
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        gamePause.SetPause(true, TileGameScreenNames.DailyGift);
        DailyGiftAnalytics.LogDailyGiftScreenShown();
        Arrive().Forget();
    }

    protected override void OnFrame(float delta)
    {
        // Four degrees a second, a full turn in 90 seconds, already before the sky is revealed.
        rays.Degrees += new Vector3(0, 0, 4 * delta);
        if (!hasArrived) return;
        time += delta;
        // The floor swings between 0.07 and 0.09, once in about 6.3 seconds. It stops on leaving,
        // because Claim then moves the same value and this line would overwrite it in each frame.
        if (!isLeaving) clouds.SetRemap(new(CloudRemapFloor - CloudDrift * MathF.Sin(time), 1));
        // The second factor falls from 1 to 0 in the first second: 0.75 after a quarter of it, and
        // held at 0 afterwards.
        clouds.SetTopBotFactors(new(1, Math.Max(0, 1 - time / LowerCloudsSeconds)));
    }

    /// <summary>
    /// Turns the width into a height that keeps the sprite's 900 to 390 shape: 330 gives 143.
    /// </summary>
    static SceneObject Cloud(float width, Vector2 position) => Pieces.Picture(SmallCloud, width * 390 / 900, Color.White.WithAlpha(0.8f), position);

    /// <summary>Clouds close over the running scene. When they part there is the sky, out of which the parcels fall.</summary>
    async Task Arrive()
    {
        foreach (var picture in Object.Below<Image>()) picture.Sprite?.PaintAhead();
        clouds.StopOnIdle(true);
        clouds.Show();
        await clouds.WaitForMidPoint();
        // The screen can be gone by the time the clouds have met.
        if (!this.Exists()) return;
        behind.Alpha = before.Alpha = 1;
        hasArrived = true;
        clouds.StopOnIdle(false);
        // Neighbours in the list give three different colours, with one left over. If first is 3,
        // the parcels are blue, coral and sea.
        var first = App.Current.Random.Next(Colors.Length);
        for (var i = 0; i < Places.Length; i++)
        {
            var parcel = new Parcel(Colors[(first + i) % Colors.Length], Choose);
            parcels.Add(parcel);
            parcelsPlace.Add(parcel.Object);
            // The parcels set off after 0, 0.5 and 1 second.
            parcel.FallTo(Places[i], i * SecondsBetweenParcels);
        }
    }

    static SceneObject Scenery(string name, UiGroup group, params SceneObject[] children) =>
        new(name) { Box = { Anchors = Anchors.Fill }, Components = [group], Children = children };

    static SceneObject Clouds(float y, Color color, bool isMirrored)
    {
        var clouds = Pieces.Picture(CloudBank, 340, color, new(0, y));
        // Replaces the size given by Pieces.Picture with a fixed one for all banks.
        clouds.Box.Size = new(1240, 352);
        if (isMirrored) clouds.Scale = new(-1, 1, 1);
        return clouds;
    }

    void Choose(Parcel chosen)
    {
        // The other parcels can still be tapped as they fly away; only the first tap counts.
        if (isChosen) return;
        isChosen = true;
        // Parcels were added in the order of Places, so 0 is the left one, 1 the middle and 2 the
        // right.
        DailyGiftAnalytics.LogBoxClicked(parcels.IndexOf(chosen));
        Run(async stop =>
        {
            foreach (var parcel in parcels.Where(parcel => parcel != chosen)) parcel.FlyAway();
            await chosen.Open().OrGoOn();
            // Follows the opening, so the prizes appear from a parcel that is already open.
            items.SetReward(Intent.RewardResultData);
            items.PlayShowAnimation();
            await Wait.Seconds(0.6, stop);
            claim.Active = true;
        });
    }

    void ClaimButtonPressed()
    {
        // Guards against a second tap, which would give the reward twice.
        if (isClaimed) return;
        isClaimed = true;
        DailyGiftAnalytics.LogClaimRewardsButtonClicked();
        Claim().Forget();
    }

    /// <summary>Whatever fails on the way: the player gets the gift, and the screen closes.</summary>
    async Task Claim()
    {
        try
        {
            claim.Active = false;
            // Null when no game screen is in the stack. Then there are no slots to fly to, and the
            // items are simply hidden.
            var game = navigationContainer.SceneNavigation?.GetScreenByTypeFromStack(typeof(GameScreen)) as GameScreen;
            if (game == null) items.PlayHideAnimation();
            if (items.Coins is { } coins)
            {
                balanceBar.Show(true);
                coins.HideAsCoin();
                // Coins go first, while the sky is still there. A coin view in the items implies
                // an entry for coins in the reward, which the lookup relies on.
                await balanceBar.Receive(coinsAnimator, coins.Picture, Intent.RewardResultData.Items.Find(item => item.Id == InventoryItemIds.Coins)!.Count);
            }

            // The sky clears, and the player sees where the power-ups go.
            balanceBar.FadeAway(LeavingSeconds);
            _ = before.FadeTo(0, LeavingSeconds);
            // Must be set before the tween starts, so that OnFrame lets go of the clouds.
            isLeaving = true;
            _ = Tween.To(clouds, () => CloudRemapFloor, floor => clouds.SetRemap(new(floor, 1)), 0, CloudsLeavingSeconds);
            // The other fades run alongside; waiting for this one means the game can be seen
            // before the items move.
            await behind.FadeTo(0, LeavingSeconds);
            if (game != null) await items.MoveItemsToSlots(game.PowerUpViewsContainer, inventory, Intent.RewardResultData, slotsCamera: sceneCameraProvider.Camera);
        }
        finally
        {
            // Reached after the animations or after an exception in any of them, and always before
            // leaving.
            dailyGiftFlow.GiveRewards();
            Leave();
        }
    }
}
