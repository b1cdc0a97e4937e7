/*
 * Builds all signs a power-up button can carry and lets a state table choose between them.
 * SetState picks the entry, and for the counter it also starts an animation through the state
 * graph. The text of the counter and of the price tag is set apart from the state, so a caller
 * that changes to Counter or Coins sees to the text as well.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The sign at the corner of a power-up button.</summary>
public sealed class PowerupStatusBadge : Component
{
    /// <summary>
    /// The plain pulse: the counter starts at its normal size, swells to 1.2 after 0.1 seconds and
    /// is back at 1 after 0.25.
    /// </summary>
    static readonly Clip<PowerupStatusBadge> Intro = new("Intro", 0.25f)
    {
        Tracks = [new((badge, scale) => badge.counter.Scale = new(scale), new Curve(new(0, 1), new(0.1f, 1.2f), new(0.25f, 1)))],
    };

    /// <summary>
    /// The stronger entrance: the counter grows from nothing to 1.45 at 0.2 seconds and settles at
    /// 1 at 0.4, so both clips leave it at the same size.
    /// </summary>
    static readonly Clip<PowerupStatusBadge> IntroWithEffect = new("Intro With Effect", 0.4f)
    {
        Tracks = [new((badge, scale) => badge.counter.Scale = new(scale), new Curve(new(0, 0, 0, 9), new(0.2f, 1.45f), new(0.4f, 1)))],
    };

    /// <summary>
    /// Both transitions listen to DoIntro. The one with the condition stands first, since the other
    /// has none and would fit as well when IsIntroWithEffect is true. Each clip returns to Idle by
    /// itself.
    /// </summary>
    static readonly StateGraph<PowerupStatusBadge> Graph = new()
    {
        States = [new("Idle"), new("Effect") { Clip = IntroWithEffect, Next = "Idle" }, new("Intro") { Clip = Intro, Next = "Idle" }],
        Transitions =
        [
            new("Effect") { On = "DoIntro", If = animator => animator.Bool("IsIntroWithEffect") },
            new("Intro") { On = "DoIntro" },
        ],
    };

    public static readonly Template<PowerupStatusBadge> Template = new(badge =>
    {
        badge.counter = Pieces.Badge(badge.number = Texts.Value(36), new(84, -72));
        var plus = Sign(ButtonStyle.Green.Round, 74, Art.Plus, 40);
        var coins = badge.PriceTag = new("Price")
        {
            Box = { Size = new(140, 68), Position = new(0, -94) },
            Components = [new Image { Sprite = Art.CoinBar }],
            Children =
            [
                badge.PriceTagCoin = Pieces.Picture(Art.Coin, 66, position: new(-44, 2)),
                Texts.Place(badge.PriceTagText = Texts.Heading(36), null, Anchors.Fill, new(-70, 0), new(24, 2)),
            ],
        };
        var locked = Pieces.Picture(Art.Lock, 84, position: new(82, -64));
        var adLoading = Pieces.Picture(Art.Clock, 84, position: new(82, -66));
        var adNoNetwork = Sign(ButtonStyle.Off.Round, 74, Art.NoNetwork, 44);
        var adReady = Pieces.Picture(Art.Film, 88, position: new(80, -68));
        // Plus and Shop share one object, so both look the same on the button. Empty lists no
        // object at all. A sign added to the children below needs an entry here to be governed by
        // the state.
        badge.uiState = new()
        {
            [PowerupStatusBadgeStates.Empty] = new(),
            [PowerupStatusBadgeStates.Plus] = new(plus),
            [PowerupStatusBadgeStates.Counter] = new(badge.counter),
            [PowerupStatusBadgeStates.Locked] = new(locked),
            [PowerupStatusBadgeStates.AdLoading] = new(adLoading),
            [PowerupStatusBadgeStates.AdNoNetwork] = new(adNoNetwork),
            [PowerupStatusBadgeStates.AdReady] = new(adReady),
            [PowerupStatusBadgeStates.Coins] = new(coins),
            [PowerupStatusBadgeStates.Shop] = new(plus),
        };
        return new("Badge")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [badge, badge.animator = new(Graph)],
            Children = [plus, badge.counter, coins, locked, adLoading, adNoNetwork, adReady],
        };
    });

    UIState<PowerupStatusBadgeStates> uiState = null!;
    Animator animator = null!;
    SceneObject counter = null!;
    Label number = null!;

    public SceneObject PriceTag { get; private set; } = null!;

    /// <summary>Where the coins fly to.</summary>
    public SceneObject PriceTagCoin { get; private set; } = null!;

    public Label PriceTagText { get; private set; } = null!;

    /// <summary>
    /// Each call with Counter plays an animation, even if the counter was already the state.
    /// attractAttention chooses the stronger one and has no effect in other states.
    /// </summary>
    public void SetState(PowerupStatusBadgeStates state, bool attractAttention = false)
    {
        uiState.SetState(state);
        if (state != PowerupStatusBadgeStates.Counter) return;
        // Set before the trigger, because the graph reads it to choose the transition.
        animator.Set("IsIntroWithEffect", attractAttention);
        animator.Trigger("DoIntro");
    }

    /// <summary>
    /// Changes the text only; the number is seen once the state is Counter.
    /// </summary>
    public void SetCounterNumber(int value) => number.Text = $"{value}";

    /// <summary>
    /// Starts a new badge without a sign until the first SetState.
    /// </summary>
    protected override void OnCreated() => uiState.SetState(PowerupStatusBadgeStates.Empty);

    /// <summary>
    /// A glyph on a round ground at the badge's corner, used where no single picture serves as the
    /// sign.
    /// </summary>
    static SceneObject Sign(Sprite ground, float size, Sprite glyph, float glyphSize) => new("Sign")
    {
        Box = { Size = new(size), Position = new(82, -70) },
        Components = [new Image { Sprite = ground }],
        Children = [Pieces.Picture(glyph, glyphSize)],
    };
}
