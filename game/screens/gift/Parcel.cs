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
    const float SwayDegrees = 9;
    const float SwaySeconds = 3;
    const float FallSeconds = 1.6f;

    static readonly Vector2 ParachuteSize = new(360, 380);
    static readonly Vector2 ChosenPlace = new(0, 240);

    readonly SceneObject parachute;
    readonly SceneObject gift;
    readonly SceneObject lid = Pieces.Picture(Sprite.Svg("art/parts/parcel-lid", 256, 132), 90);
    readonly SceneObject open = Pieces.Picture(Sprite.Svg("art/parts/parcel-open", 300, 260), 190, position: new(0, -440));
    readonly SoundEffectPlayer opened = GameMixer.Player("chest");
    float time = App.Current.Random.Range(0, SwaySeconds);
    bool isChosen;

    public Parcel(string color, Action<Parcel> chosen)
    {
        parachute = new("Parachute")
        {
            Box = { Anchors = Anchors.MiddleAt(0.5f, 0.5f), Pivot = new(0.5f, 1), Size = ParachuteSize },
            Components = [new Image { Sprite = Sprite.Svg($"art/parts/parachute-{color}", 360, 380) }],
        };
        gift = Pieces.Picture(Sprite.Svg("art/icons/gift", 160, 160), 168, position: new(0, -424));
        (open.Active, lid.Active) = (false, false);
        _ = new SceneObject("Parcel")
        {
            Box = { Size = default },
            Components = [this, opened],
            Children =
            [
                parachute, gift, open, lid,
                new("Touch")
                {
                    Box = { Size = new(330, 520), Position = new(0, -260) },
                    Components = [new HitArea(), new HalvarkButton { Clicked = () => chosen(this) }, Pieces.Clicks()],
                },
            ],
        };
        Object.Scale = new(Scale);
    }

    public void FallTo(Vector2 place, float delay)
    {
        Object.Box.Position = place with { Y = 1700 };
        Object.Box.MoveTo(place, FallSeconds).Delay(delay).Ease(Ease.OutCubic);
    }

    public void FlyAway() => Object.Box.MoveTo(Object.Box.Position + new Vector2(Object.Box.Position.X / 2, 1300), 0.6f).Ease(Ease.InQuad);

    public async Task Open()
    {
        isChosen = true;
        _ = Object.TurnTo(Vector3.Zero, 0.3f);
        _ = Object.ScaleTo(ChosenScale, 0.35f).Ease(Ease.OutBack);
        await Object.Box.MoveTo(ChosenPlace, 0.35f).Ease(Ease.OutCubic).Ended;
        await parachute.ScaleTo(new Vector3(1, 0, 1), 0.25f).Ease(Ease.InQuad).Ended;
        parachute.Active = gift.Active = false;
        open.Active = lid.Active = true;
        opened.Play();
        lid.Box.Position = new(0, -360);
        _ = lid.Box.MoveTo(new(190, -210), 0.4f).Ease(Ease.OutCubic);
        _ = lid.TurnTo(new(0, 0, -28), 0.4f).Ease(Ease.OutCubic);
    }

    protected override void OnFrame(float delta)
    {
        if (isChosen) return;
        time += delta;
        Object.Degrees = new(0, 0, SwayDegrees * MathF.Sin(time / SwaySeconds * MathF.Tau) / 2);
    }
}
