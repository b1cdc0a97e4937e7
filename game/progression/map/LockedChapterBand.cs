using System.Numerics;
using Engine;
using Halvark;

namespace Tiles;

/// <summary>The rainbow, the clouds and the card before a closed place.</summary>
public sealed class LockedChapterBand : Component
{
    /// <summary>How long they take to make way.</summary>
    public const float OpeningSeconds = 1.7f;

    /// <summary>The band lies a little below the first level of the place.</summary>
    public const float Height = -96;

    const float CardSide = 300;
    const float CardHeight = 112;
    const float FadeWay = 40;
    const float CloudDrift = 260;

    /// <summary>Place and width of each; every second one drifts to the left.</summary>
    static readonly Vector3[] Clouds = [new(-450, -76, 460), new(470, -56, 500), new(-270, -126, 270), new(320, -130, 290)];

    readonly UiGroup fade = new();
    readonly UiGroup cloudFade = new();
    readonly UiGroup cardFade = new();
    readonly UiGroup paperFade = new();
    readonly ShaderValues rainbow = new();
    readonly Particles chips = new() { Settings = MapEffects.Chips, Layer = MapLayers.Closing };
    readonly Particles sparks = new() { Settings = MapEffects.Sparks, Layer = MapLayers.Closing };
    readonly SceneObject[] clouds = new SceneObject[Clouds.Length];
    readonly SceneObject wholeLock = LockPart(Art.Lock);
    readonly SceneObject shackle = LockPart(MapArt.LockShackle);
    readonly SceneObject lockLeft = LockPart(MapArt.LockLeft);
    readonly SceneObject lockRight = LockPart(MapArt.LockRight);
    readonly SceneObject card = new("Card");
    readonly SoundEffectPlayer lockBroken = GameMixer.Player("lock");
    readonly SoundEffectPlayer opened = GameMixer.Player("place");
    readonly Label title = Texts.Heading(46);
    readonly LocalisedLabel titleText = new();
    readonly LocalisedLabel subtitle = new() { Term = "map/after_level" };

    [Service] readonly Camera camera = null!;

    /// <summary>How much of the view is taken from above by what stands over the map. The card is not seen half behind it.</summary>
    public float TakenFromAbove { get; set; }

    /// <summary>Of all.</summary>
    public float Alpha { set => fade.Alpha = value; }

    /// <summary>Seconds of the opening: the lock breaks, the card goes, the clouds drift apart and the rainbow melts from its middle.</summary>
    public float Opening
    {
        set
        {
            var shake = value is > 0 and < 0.3f ? 7 * MathF.Sin(value * 60) : 0;
            var (broken, fallen) = (Part(value, 0.3f, 0.24f), Part(value, 0.54f, 0.4f));
            shackle.Position = new(shake, 26 * broken - 60 * fallen * fallen, 0);
            lockLeft.Position = new(shake - 12 * broken, -50 * fallen * fallen, 0);
            lockRight.Position = new(shake + 12 * broken, -50 * fallen * fallen, 0);
            (lockLeft.Degrees, lockRight.Degrees) = (new(0, 0, 14 * broken), new(0, 0, -14 * broken));
            wholeLock.Active = broken == 0;
            shackle.Active = lockLeft.Active = lockRight.Active = broken > 0;
            wholeLock.Position = new(shake, 0, 0);
            cardFade.Alpha = 1 - Part(value, 0.9f, 0.4f);

            var apart = CloudDrift * (1 - MathF.Pow(1 - Part(value, 0.6f, 0.8f), 3));
            for (var i = 0; i < clouds.Length; i++) clouds[i].Position = new(Clouds[i].X + (i % 2 == 0 ? -apart : apart), Clouds[i].Y, 0);
            cloudFade.Alpha = 1 - Part(value, 1.2f, 0.5f);
            rainbow.Set(MapMaterials.Melted, Part(value, 0.7f, 0.9f));
        }
    }

    /// <summary>Goes from 0 to 1 before the lock breaks: it swells and swings, and comes to rest again.</summary>
    public float Trembling
    {
        set
        {
            var strength = MathF.Sin(value * MathF.PI);
            wholeLock.Degrees = new(0, 0, 16 * strength * MathF.Sin(value * 32));
            wholeLock.Scale = new(1 + 0.35f * strength);
        }
    }

    public static LockedChapterBand Build()
    {
        var band = new LockedChapterBand();
        for (var i = 0; i < Clouds.Length; i++)
        {
            var size = new Vector2(Clouds[i].Z, Clouds[i].Z * 130 / 300);
            band.clouds[i] = new("Cloud") { Box = { Size = size }, Components = [new Image { Sprite = MapArt.Cloud, Layer = MapLayers.Closing }] };
        }

        _ = new SceneObject("Closed")
        {
            Components = [band, band.fade, band.lockBroken, band.opened],
            Children =
            [
                new("Rainbow")
                {
                    Box = { Size = new(1240, 150), Position = new(0, Height) },
                    Components = [new Image { Sprite = MapArt.Rainbow, Material = MapMaterials.Rainbow, Values = band.rainbow, Layer = MapLayers.Closing }],
                },
                new("Clouds") { Components = [band.cloudFade], Children = band.clouds },
                band.card,
                new("Sparks") { Position = new(0, Height, 0), Components = [band.sparks] },
            ],
        };
        band.card.Add(band.cardFade);
        band.card.Add(band.BuildPaper());
        return band;
    }

    /// <summary>Names the place. The card keeps to the side where the way is not.</summary>
    /// <param name="name">As the server calls it: null when no place is left.</param>
    public void SetChapter(string? name, int lastLevelBefore, float wayX)
    {
        card.Active = !string.IsNullOrEmpty(name);
        card.Position = new(wayX > 0 ? -CardSide : CardSide, -36, 0);
        Texts.SetPlace(titleText, name);
        subtitle.Set("Param0", $"{lastLevelBefore}");
    }

    public void BurstLock()
    {
        chips.Play();
        lockBroken.Play();
    }

    public void PlayOpened() => opened.Play();

    public void Sparkle() => sparks.Play();

    protected override void OnLateFrame()
    {
        var room = camera.Object.WorldPosition.Y + camera.Size - TakenFromAbove - card.WorldPosition.Y - CardHeight / 2;
        paperFade.Alpha = Math.Clamp(1 + room / FadeWay, 0, 1);
    }

    /// <summary>A canvas of its own keeps the texts over the clouds.</summary>
    SceneObject BuildPaper() => new("Paper")
    {
        Components = [new Canvas { InWorld = true, Layer = MapLayers.Closing, Order = 1 }, paperFade],
        Children =
        [
            new("Ground")
            {
                Box = { Size = new(430, CardHeight) },
                Components = [new Image { Sprite = Art.Card }],
                Children =
                [
                    new("Lock") { Box = { Anchors = Anchors.MiddleAt(0, 0.5f), Position = new(58, 4) }, Children = [wholeLock, shackle, lockLeft, lockRight, new("Chips") { Components = [chips] }] },
                    new("Place") { Box = { Anchors = Anchors.Fill, Size = new(-134, -50), Position = new(46, 18) }, Components = [title, titleText] },
                    new("After") { Box = { Anchors = Anchors.Fill, Size = new(-134, -64), Position = new(46, -24) }, Components = [new Label { Font = Font.Bold, Size = 28, Color = Inks.SecondInk }, subtitle] },
                ],
            },
        ],
    };

    static SceneObject LockPart(Sprite sprite) => new(sprite.Name) { Box = { Size = new(84) }, Components = [new Image { Sprite = sprite }] };

    static float Part(float time, float start, float length) => Math.Clamp((time - start) / length, 0, 1);
}
