/*
 * Draws the button of one power-up and describes its animations. The constructor assembles Body
 * from the ground, the icon, the ribbon and the badge; PowerUpView places it under the button and
 * runs Graph with an animator on the same object as this component. IsAvailable and ShowRibbon
 * switch between prepared parts, while Shake moves the whole object.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>What is seen of a power-up's button, and how it moves.</summary>
public sealed class PowerUpLook : Component
{
    const float ShakeSeconds = 0.3f;
    const float ShakeStrength = 16;

    /// <summary>Waves, then rests: it may go on for long.</summary>
    static readonly Clip<PowerUpLook> Attention = new("Attention", 2.1f, loops: true)
    {
        IsCalm = true,
        Tracks = [new((look, scale) => look.icon.Scale = new(scale), new Curve(new(0, 1), new(0.2f, 1.16f), new(0.45f, 0.96f), new(0.7f, 1)))],
    };

    /// <summary>
    /// Puts the icon back to its normal size at once, as Attention may be left in the middle of a
    /// wave.
    /// </summary>
    static readonly Clip<PowerUpLook> Rest = new("Rest", 0) { Tracks = [new((look, scale) => look.icon.Scale = new(scale), Curve.Constant(1))] };

    /// <summary>
    /// Moves only the price tag, to 1.25 at 0.12 seconds and back to 1 at 0.3.
    /// </summary>
    static readonly Clip<PowerUpLook> CoinPurchase = new("Coin Purchase", 0.3f)
    {
        Tracks = [new((look, scale) => look.Badge.PriceTag.Scale = new(scale), new Curve(new(0, 1), new(0.12f, 1.25f), new(0.3f, 1)))],
    };

    /// <summary>
    /// Purchase names no state to come from, so its trigger can interrupt Attention as well. It
    /// returns to Idle, from where Attention starts again if its flag is still set.
    /// </summary>
    public static readonly StateGraph<PowerUpLook> Graph = new()
    {
        States = [new("Idle") { Clip = Rest }, new("Attention") { Clip = Attention }, new("Purchase") { Clip = CoinPurchase, Next = "Idle" }],
        Transitions =
        [
            new("Purchase") { On = "DoCoinPurchase" },
            new("Attention") { From = "Idle", If = animator => animator.Bool("IsAttractingAttention") },
            new("Idle") { From = "Attention", If = animator => !animator.Bool("IsAttractingAttention") },
        ],
    };

    /// <summary>Takes the colours out of a picture.</summary>
    public static readonly Material Grey = new(new("Grey", """
        vec4 shade()
        {
            vec4 color = art(picture, uv);
            return vec4(vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), color.a) * tint;
        }
        """));

    readonly Image colouredIcon;
    /// <summary>
    /// Lies on the same object as the coloured image and starts switched off, so that only one of
    /// the two is drawn.
    /// </summary>
    readonly Image greyIcon;
    readonly SceneObject icon;
    readonly SceneObject ribbon;

    public PowerUpLook(Sprite picture)
    {
        colouredIcon = new() { Sprite = picture };
        greyIcon = new() { Sprite = picture, Material = Grey, Color = Color.White.WithAlpha(0.6f), Enabled = false };
        icon = new("Icon") { Box = { Size = new(136, 136) }, Components = [colouredIcon, greyIcon] };
        var unlock = Texts.On(ButtonStyle.Off, 30);
        unlock.MinSize = 22;
        ribbon = Texts.Place(unlock, "power_up/unlock_at_level", Anchors.Bottom, new(128, 44), new(-25, 24));
        Body = new("Body") { Box = { Anchors = Anchors.Fill }, Components = [Ground], Children = [icon, ribbon, Badge.Object] };
    }

    public SceneObject Body { get; }

    public Image Ground { get; } = new() { Sprite = ButtonStyle.Paper.Ground };

    public PowerupStatusBadge Badge { get; } = PowerupStatusBadge.Template.Create();

    public bool IsAvailable
    {
        // Sets both images in one step, so exactly one is enabled.
        set => (colouredIcon.Enabled, greyIcon.Enabled) = (value, !value);
    }

    /// <summary>Tells at which level the power-up comes; the picture makes room for it.</summary>
    public void ShowRibbon(int? unlockLevel)
    {
        ribbon.Active = unlockLevel != null;
        // A null level gives an empty text, which is not seen because the ribbon is switched off.
        ribbon.Get<LocalisedLabel>()!.Set("Param0", $"{unlockLevel}");
        // With a ribbon the icon stands at 26, without one at 12.
        icon.Box.Position = new(0, ribbon.Active ? 26 : 12);
    }

    /// <summary>Not now. The whole button shakes, since its body is still moving back from the press.</summary>
    public void Shake()
    {
        // Brings a shake that is still running to its end first. Starting the next one from a
        // displaced position could let quick taps move the button away from its place.
        Tween.KillAll(Object, finish: true);
        Object.ShakePosition(ShakeSeconds, new Vector3(ShakeStrength), shakes: 30, randomness: 80);
    }
}
