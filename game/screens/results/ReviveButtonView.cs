/*
 * Decides whether a revive is offered for coins or for a video, and keeps the button in step with
 * both. Create puts the main button and an advert button in one row. OnStarted chooses the price
 * or starts to follow the state of the videos, and a later change in coins can still switch from
 * video to price. Once the price is shown, video states no longer reach the main button.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Shows what a revive costs: coins, or a video where coins won't do.</summary>
public sealed class ReviveButtonView : Component
{
    static readonly Vector2 Size = new(390, 146);

    readonly Label price = Texts.On(ButtonStyle.Green, 62);
    readonly HalvarkButton button;
    readonly UIState<ReviveButtonStates> uiState;
    [Service] readonly IRewardedVideoStateProvider rewardedVideoStateProvider = null!;
    [Service] readonly IGameModel gameModel = null!;
    [Service] readonly CoinsHelper coinsHelper = null!;
    [Service] readonly IInventory inventory = null!;
    [Service] readonly EconomyConfig economyConfig = null!;

    /// <summary>
    /// The signs and texts are made first because the same objects go both into the states and into
    /// the button. The advert button belongs to the Coin state alone, so it is hidden while the
    /// main button itself offers a video.
    /// </summary>
    ReviveButtonView(Action clicked, SceneObject advertButton)
    {
        var (film, clock, offline) = (Sign(Art.Film), Sign(Art.Clock), Sign(Art.NoNetwork));
        var (priceTag, free) = (Texts.Fill(price), Free());
        Coin = Sign(Art.Coin);
        uiState = new()
        {
            [ReviveButtonStates.NoIcons] = new(free),
            [ReviveButtonStates.AdLoading] = new(clock, free),
            [ReviveButtonStates.NoAdNoInternet] = new(offline, free),
            [ReviveButtonStates.AdReady] = new(film, free),

            // Whoever would rather keep the coins can still watch a video.
            [ReviveButtonStates.Coin] = new(Coin, priceTag, advertButton),
        };
        var view = Pieces.Button("Revive", ButtonStyle.Sea, Size, clicked, Pieces.Line(16, Coin, film, clock, offline, priceTag, free));
        view.Add(this);
        button = view.Get<HalvarkButton>()!;
    }

    /// <summary>Where paid coins go.</summary>
    public SceneObject Coin { get; }

    /// <summary>
    /// A loaded video is not enough: the power-up helper of the game type must be enabled too.
    /// </summary>
    bool IsVideoReady => gameModel.TypeHelper is { PowerUpHelper.Enabled: true } && rewardedVideoStateProvider.State == RewardedVideoState.AdReady;

    /// <summary>The buttons side by side. The second one is only there beside a price.</summary>
    public static ReviveButtonView Create(Action revive, Action reviveForAdvert)
    {
        var advertButton = Pieces.Button("Revive For Advert", ButtonStyle.Sea, Size, reviveForAdvert, Pieces.Line(16, Sign(Art.Film), Free()));
        advertButton.Add(new AdRewardButton());
        var view = new ReviveButtonView(revive, advertButton);
        // The width is two buttons and the gap: 2 * 390 + 18 = 798. This row is the parent that
        // BaseResultScreen hands to the loss view.
        _ = new SceneObject("Buttons") { Box = { Size = new(2 * Size.X + 18, Size.Y) }, Components = [new Row { Gap = new(18, 0) }], Children = [view.Object, advertButton] };
        return view;
    }

    protected override void OnStarted()
    {
        inventory.SubscribeCountChangedHandler(InventoryItemIds.Coins, OnCoinsChanged);
        price.Text = coinsHelper.GetPrice(InventoryItemIds.Revive).ToString(CultureInfo.InvariantCulture);
        // The price shows if the player can pay, or if the shop may open for those who can't.
        // EnableRVsForRevives overrules both and starts with the video.
        if ((coinsHelper.CanBuyForCoins(InventoryItemIds.Revive) || economyConfig.OpenShopOnOutOfCoins) && !TileGameConfig.EnableRVsForRevives)
        {
            ShowPrice();
            return;
        }

        rewardedVideoStateProvider.StateUpdated += UpdateState;
        // The event brings later changes only, so the present state is applied here.
        UpdateState(rewardedVideoStateProvider.State);
    }

    protected override void OnDestroyed()
    {
        // Removing a handler that was never added does nothing, so this also holds for a button
        // that showed its price from the start.
        rewardedVideoStateProvider.StateUpdated -= UpdateState;
        inventory.UnsubscribeCountChangedHandler(InventoryItemIds.Coins, OnCoinsChanged);
    }

    static SceneObject Sign(Sprite sprite) => Pieces.Sign(sprite, 84);

    static SceneObject Free() => Texts.Fill(Texts.On(ButtonStyle.Sea, 56), "result_screen_loss/free");

    void OnCoinsChanged(int count, int previous)
    {
        if (!coinsHelper.CanBuyForCoins(InventoryItemIds.Revive)) return;
        // Comes before ShowPrice, so that the next video state cannot replace the price or switch
        // the button off.
        rewardedVideoStateProvider.StateUpdated -= UpdateState;
        ShowPrice();
    }

    void ShowPrice()
    {
        uiState.SetState(ReviveButtonStates.Coin);
        // The button was built in the colours of a free revive, and here it takes the ground that
        // matches the price label.
        Object.Get<ButtonLook>()!.SetGround(ButtonStyle.Green.Ground);
        // A video that was not ready may have switched the button off before.
        button.Interactable = true;
    }

    void UpdateState(RewardedVideoState state)
    {
        button.Interactable = IsVideoReady;
        // The order matters. The second case is reached when a video is loaded but the helper is
        // not enabled; it shows the word alone, without a sign, on a button that is off. States
        // not named here count as no network.
        uiState.SetState(state switch
        {
            _ when IsVideoReady => ReviveButtonStates.AdReady,
            RewardedVideoState.AdReady => ReviveButtonStates.NoIcons,
            RewardedVideoState.AdLoading => ReviveButtonStates.AdLoading,
            _ => ReviveButtonStates.NoAdNoInternet,
        });
    }
}
