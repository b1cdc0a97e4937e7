/*
 * Draws a gift hanging from a parachute and animates it by tweens and by a sway computed in each
 * frame. The screen creates it, calls FallTo once, and then either FlyAway or Open. A tap only
 * reports to the callback; the parcel does not decide whether it is chosen. Open stops the sway
 * first, since both move the same objects.
 */
using System.Numerics;
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>A gift under its parachute, which sways as it comes down. The chosen one opens.</summary>
public sealed class Parcel : Component
{
    const float Scale = 1.1f;
    const float ChosenScale = 1.5f;

    /// <summary>Of the closed gift, to be as large as the open one.</summary>
    const float OpenScale = 1.345f;

    const float SwayDegrees = 9;
    const float SwaySeconds = 3;

    /// <summary>The gift follows its parachute so much later.</summary>
    const float SwayLag = 0.4f;

    const float FallSeconds = 1.6f;

    static readonly Vector2 ParachuteSize = new(360, 380);
    static readonly Vector2 ChosenPlace = new(0, 240);
    /// <summary>
    /// The gift's middle hangs this far below the parcel's origin, which is also the top of the
    /// parachute.
    /// </summary>
    static readonly Vector2 Hanging = new(0, -424);
    static readonly Vector2 OpenPlace = new(0, -450);

    static readonly ParticleSettings Sparks = TileBurst.Sparks with
    {
        Maximum = 24,
        Burst = 24,
        Lifetime = (0.6f, 1.3f),
        Speed = (160, 620),
        Size = (30, 78),
        Drag = 1.6f,
        ShapeSize = new(90),
        Colors = [Color.White, Color.Parse("#FFF0A0")],
    };

    readonly SceneObject parachute;
    readonly SceneObject gift;
    readonly SceneObject strings;
    readonly Particles sparks = new() { Settings = Sparks };
    readonly SceneObject lid = Pieces.Picture(Sprite.Svg("art/parts/parcel-lid", 256, 132), 112);
    readonly SceneObject open = Pieces.Picture(Sprite.Svg("art/parts/parcel-open", 300, 260), 226, position: OpenPlace);
    readonly SoundEffectPlayer opened = GameMixer.Player("chest");
    /// <summary>
    /// A random start within one period, so that the parcels do not sway in step.
    /// </summary>
    float time = App.Current.Random.Range(0, SwaySeconds);
    bool isChosen;

    /// <summary>A quick player does not wait for its end.</summary>
    Tween? fall;

    /// <summary>
    /// The callback runs on each tap, so its receiver has to ignore repeats.
    /// </summary>
    public Parcel(string color, Action<Parcel> chosen)
    {
        parachute = new("Parachute")
        {
            Box = { Anchors = Anchors.MiddleAt(0.5f, 0.5f), Pivot = new(0.5f, 1), Size = ParachuteSize },
            Components = [new Image { Sprite = Sprite.Svg($"art/parts/parachute-{color}", 360, 380) }],
        };
        gift = Pieces.Picture(Sprite.Svg("art/icons/gift", 160, 160), 168, position: Hanging);
        // Needs both ends, so it comes after the parachute and the gift.
        strings = new ParcelLineConnector(parachute, gift).Object;
        (open.Active, lid.Active) = (false, false);
        _ = new SceneObject("Parcel")
        {
            Box = { Size = default },
            Components = [this, opened],
            Children =
            [
                parachute, strings, gift, open, lid,
                new("Sparks") { Position = new(0, -380, 0), Components = [sparks] },
                new("Touch")
                {
                    Box = { Size = new(330, 520), Position = new(0, -260) },
                    Components = [new HitArea(), new HalvarkButton { Clicked = () => chosen(this) }, Pieces.Clicks()],
                },
            ],
        };
        // Object exists only once this component has been placed in the scene object above.
        Object.Scale = new(Scale);
    }

    public void FallTo(Vector2 place, float delay)
    {
        // Set at once, so the parcel waits high above its place during the delay and then drops
        // straight down.
        Object.Box.Position = place with { Y = 1700 };
        fall = Object.Box.MoveTo(place, FallSeconds).Delay(delay).Ease(Ease.OutCubic);
    }

    public void FlyAway()
    {
        // A parcel may still be falling, and two tweens would pull at the same position.
        fall?.Kill();
        // Up by 1300 and outwards by half its distance from the middle: from (-330, 660) to (-495,
        // 1960). The middle one goes straight up.
        Object.Box.MoveTo(Object.Box.Position + new Vector2(Object.Box.Position.X / 2, 1300), 0.6f).Ease(Ease.InQuad);
    }

    /// <summary>
    /// Brings the parcel to the centre, folds the parachute and swaps the closed gift for the open
    /// one. The task ends as the lid starts to fly, so the caller can show the prizes meanwhile.
    /// </summary>
    public async Task Open()
    {
        // Ends the sway in OnFrame, which would overwrite the turns and moves below.
        isChosen = true;
        fall?.Kill();
        _ = parachute.TurnTo(Vector3.Zero, 0.3f);
        _ = gift.TurnTo(Vector3.Zero, 0.3f);
        _ = gift.Box.MoveTo(Hanging, 0.3f);
        _ = Object.ScaleTo(ChosenScale, 0.35f).Ease(Ease.OutBack);
        await Object.Box.MoveTo(ChosenPlace, 0.35f).Ease(Ease.OutCubic).Ended;
        // The strings would otherwise follow the gift and the folding parachute.
        strings.Active = false;
        // 168 times 1.345 is about 226, the size of the open picture, so the swap shows no jump.
        _ = gift.ScaleTo(OpenScale, 0.25f).Ease(Ease.InQuad);
        _ = gift.Box.MoveTo(OpenPlace, 0.25f).Ease(Ease.InQuad);
        // Height shrinks to 0 towards the pivot at the top.
        await parachute.ScaleTo(new Vector3(1, 0, 1), 0.25f).Ease(Ease.InQuad).Ended;
        parachute.Active = gift.Active = false;
        open.Active = lid.Active = true;
        opened.Play();
        sparks.Play();
        // Begins on the box, 57 above the middle of the open gift, then is flung to the right.
        lid.Box.Position = new(0, -393);
        _ = lid.Box.MoveTo(new(190, -210), 0.4f).Ease(Ease.OutCubic);
        _ = lid.TurnTo(new(0, 0, -28), 0.4f).Ease(Ease.OutCubic);
    }

    protected override void OnFrame(float delta)
    {
        if (isChosen) return;
        time += delta;
        var (sway, lagging) = (SwayAt(time), SwayAt(time - SwayLag));
        parachute.Degrees = new(0, 0, sway);
        gift.Degrees = new(0, 0, 1.7f * lagging);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(1.2f * lagging));
        // Moves the gift on an arc of radius 424 about the parachute's top. At the largest lagging
        // sway of 4.5 degrees the angle is 5.4, which gives about (40, -422).
        gift.Box.Position = new(-Hanging.Y * sin, Hanging.Y * cos);
    }

    /// <summary>
    /// SwayDegrees is the whole swing, so the result lies between -4.5 and 4.5. It repeats every 3
    /// seconds and peaks at 0.75.
    /// </summary>
    static float SwayAt(float time) => SwayDegrees * MathF.Sin(time / SwaySeconds * MathF.Tau) / 2;
}
