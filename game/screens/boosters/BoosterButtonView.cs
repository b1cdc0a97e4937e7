/*
 * Builds the button for one booster in code and redraws it from stock, unlock state and selection.
 * The constructor makes the object tree; Inject must then supply booster and unlocker before
 * OnStarted subscribes to the stock and draws the first view. Stock changes and UpdateSelected
 * both lead to UpdateView, which picks one badge state, and SetState turns that into pictures and
 * clickability. A click raises PlusButtonClicked when the stock is empty and otherwise toggles the
 * selection.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Offers one booster: its stock, whether it is chosen, or how more can be had.</summary>
public sealed class BoosterButtonView : Component
{
    static readonly Vector2 Size = new(372, 388);

    readonly Image ground = new() { Sprite = ButtonStyle.Paper.Ground };
    readonly Image colouredIcon;
    readonly Image greyIcon;
    readonly Label counter = Texts.Value(38);
    readonly Label unlockLevel = Texts.On(ButtonStyle.Off, 40);
    readonly Image sign = new();
    readonly Image signGround = new();
    readonly SceneObject iconObject, signObject, counterObject, lockObject;
    readonly BoosterButton button;
    [Service] readonly IInventory inventory = null!;
    [Service] readonly BoostersAnalytics analytics = null!;
    [Service] readonly EconomyConfig economyConfig = null!;
    IBoosterUnlocker unlocker = null!;

    /// <summary>
    /// The view creates its own scene object and adds itself to it as a component, so callers place
    /// it through Object and need no template.
    /// </summary>
    public BoosterButtonView(string type)
    {
        colouredIcon = new() { Sprite = Art.Item(type) };
        greyIcon = new() { Sprite = Art.Item(type), Material = PowerUpLook.Grey, Color = Color.White.WithAlpha(0.6f) };
        button = new() { BoosterType = type, Clicked = OnButtonClick };
        signObject = new("Sign")
        {
            Box = { Anchors = Anchors.MiddleAt(1, 1), Size = new(88, 88), Position = new(-22, -22) },
            Components = [signGround],
            Children = [new("Glyph") { Box = { Size = new(46, 46), Position = new(0, 2) }, Components = [sign] }],
        };
        counterObject = Pieces.Badge(counter, new(96, -44));
        iconObject = new("Icon") { Components = [colouredIcon, greyIcon] };
        lockObject = new("Locked")
        {
            Box = { Anchors = Anchors.Fill },
            Children = [Pieces.Picture(Art.Lock, 96, position: new(98, 14)), Texts.Place(unlockLevel, "power_up/unlock_at_level", Anchors.Bottom, new(300, 56), new(0, 92))],
        };
        var body = new SceneObject("Body")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [ground],
            Children =
            [
                iconObject,
                counterObject,
                lockObject,
                Texts.Place(Texts.Heading(46), $"Items/{type}", Anchors.Bottom, new(296, 60), new(0, 34)),
                signObject,
            ],
        };
        _ = new SceneObject(type)
        {
            Box = { Size = Size },
            Components = [this, button, ButtonLook.CreateAnimation(), new ButtonLook { Body = body, Ground = ground, GroundOff = ButtonStyle.Off.Ground }, Pieces.Clicks()],
            Children = [body],
        };
    }

    /// <summary>None is left, and the player wants more.</summary>
    public event Action<IBooster>? PlusButtonClicked;

    /// <summary>It is to be taken into the level.</summary>
    public event Action<BoosterButtonView>? Selected;

    /// <summary>
    /// Null until Inject has run, which OnDestroyed relies on.
    /// </summary>
    public IBooster Booster { get; private set; } = null!;

    public bool IsUnlocked => unlocker.IsUnlocked;

    /// <summary>The level at which the player got it; null while it is locked or not to be had at all.</summary>
    public int? OpenSinceLevel => IsUnlocked && unlocker.UnlockerConfig is { Enabled: true } config ? config.Level : null;

    public bool IsSelected { get; private set; }

    /// <summary>
    /// Both are looked up by the type given to the constructor. OnStarted and UpdateSelected read
    /// them without a check.
    /// </summary>
    public void Inject(BoostersProvider boosters, BoostersUnlockerProvider unlockers)
    {
        Booster = boosters.Get(button.BoosterType)!;
        unlocker = unlockers.Get(button.BoosterType)!;
    }

    /// <summary>
    /// Redraws before it raises Selected, and raises it only when the booster is chosen, not when
    /// it is given back.
    /// </summary>
    public void UpdateSelected(bool isSelected)
    {
        IsSelected = isSelected;
        UpdateView();
        if (isSelected) Selected?.Invoke(this);
    }

    protected override void OnStarted()
    {
        // Without an enabled unlocker config the whole button disappears; a booster that is merely
        // not reached yet stays visible with its lock.
        Object.Active = unlocker.UnlockerConfig is { Enabled: true };
        inventory.SubscribeCountChangedHandler(Booster.ItemId, OnCountChanged);
        UpdateView();
    }

    protected override void OnDestroyed()
    {
        // A view destroyed before Inject has no booster and has never subscribed.
        if (Booster == null) return;
        inventory.UnsubscribeCountChangedHandler(Booster.ItemId, OnCountChanged);
    }

    /// <summary>
    /// Both numbers are ignored, as UpdateView reads the stock from the booster itself.
    /// </summary>
    void OnCountChanged(int count, int previous) => UpdateView();

    void UpdateView()
    {
        counter.Text = Texts.Number(Booster.Count);
        // A missing config gives an empty text here, not an exception.
        unlockLevel.Object.Get<LocalisedLabel>()!.Set("Param0", $"{unlocker.UnlockerConfig?.Level}");
        // The first match wins: locked comes before empty, and empty before selected. A chosen
        // booster whose count falls from 1 to 0 therefore shows Plus or Empty, depending on the
        // economy config, and no longer its check mark.
        SetState(
            !IsUnlocked ? BoosterStatusBadgeStates.Disabled
            : Booster.Count < 1 ? economyConfig.OpenShopOnOutOfCoins ? BoosterStatusBadgeStates.Plus : BoosterStatusBadgeStates.Empty
            : IsSelected ? BoosterStatusBadgeStates.Selected
            : BoosterStatusBadgeStates.Enabled);
    }

    void SetState(BoosterStatusBadgeStates state)
    {
        var isAtHand = state is BoosterStatusBadgeStates.Enabled or BoosterStatusBadgeStates.Selected;
        // Plus can be clicked although it wears the ground of a switched-off button, because the
        // click is the way to more; Disabled and Empty do not react.
        button.Interactable = isAtHand || state == BoosterStatusBadgeStates.Plus;
        Object.Get<ButtonLook>()!.SetGround(state switch
        {
            BoosterStatusBadgeStates.Selected => Art.Button("pick"),
            BoosterStatusBadgeStates.Enabled => ButtonStyle.Paper.Ground,
            _ => ButtonStyle.Off.Ground,
        });
        (colouredIcon.Enabled, greyIcon.Enabled, counterObject.Active) = (isAtHand, !isAtHand, isAtHand);
        // Has to be set before the icon is laid out, which reads lockObject.Active: the icon
        // measures 196 at height 70 with the lock, otherwise 236 at height 46.
        lockObject.Active = state == BoosterStatusBadgeStates.Disabled;

        // Its level stands below it.
        (iconObject.Box.Size, iconObject.Box.Position) = lockObject.Active ? (new(196, 196), new(0, 70)) : (new Vector2(236, 236), new Vector2(0, 46));
        // One sign serves both states, with a check for Selected and a plus for Plus.
        signObject.Active = state is BoosterStatusBadgeStates.Selected or BoosterStatusBadgeStates.Plus;
        (signGround.Sprite, sign.Sprite) = (ButtonStyle.Green.Round, state == BoosterStatusBadgeStates.Selected ? Art.Check : Art.Plus);
    }

    void OnButtonClick()
    {
        // With no stock the button is clickable only in the Plus state, so the player is asking
        // for more and the selection stays as it is.
        if (Booster.Count < 1)
        {
            PlusButtonClicked?.Invoke(Booster);
            return;
        }

        // Toggled before logging, so that IsSelected already tells the new choice.
        UpdateSelected(!IsSelected);
        analytics.LogBoosterSelectPopupInteraction(
            IsSelected ? BoostersAnalytics.InteractionType.SelectWithBalance : BoostersAnalytics.InteractionType.DeselectWithBalance, Booster.Type);
    }
}
