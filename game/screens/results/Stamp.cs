using System.Numerics;
using Engine;
using Halvark;

namespace Tiles;

/// <summary>The postmark on what is done.</summary>
sealed class Stamp : Component
{
    static readonly Color Ink = Color.Parse("#C23A54").WithAlpha(0.8f);

    readonly SoundEffectPlayer sound = GameMixer.Player("stamp");

    public static Stamp Create(float height)
    {
        var stamp = new Stamp();
        var picture = Pieces.Picture(Art.Postmark, height, Ink);
        picture.Active = false;
        picture.Add(stamp);
        picture.Add(stamp.sound);
        return stamp;
    }

    public Tween Fall() => new Sequence()
        .Call(() => (Object.Active, Object.Scale) = (true, new Vector3(1.6f)))
        .Then(Object.ScaleTo(1, 0.18f).Ease(Ease.InQuad))
        .Call(sound.Play);
}
