/*
 * Builds an inactive scene object with a postmark picture and its sound, which drops into place
 * when the tween from Fall runs.
 */
using System.Numerics;
using Engine;
using Halvark;

namespace Tiles;

/// <summary>The postmark on what is done.</summary>
sealed class Stamp : Component
{
    static readonly Color Ink = Color.Parse("#C23A54").WithAlpha(0.8f);

    readonly Image picture = new() { Sprite = Art.Postmark, Color = Ink };
    readonly SoundEffectPlayer sound = GameMixer.Player("stamp");

    public static Stamp Create(float height)
    {
        var stamp = new Stamp();
        _ = new SceneObject("Stamp") { Active = false, Box = { Size = Art.Fit(Art.Postmark, height) }, Components = [stamp, stamp.picture, stamp.sound] };
        return stamp;
    }

    /// <summary>
    /// The first call makes it visible, large and clear only when the sequence gets there; the
    /// sound waits for the landing.
    /// </summary>
    public Tween Fall() => new Sequence()
        .Call(() => (Object.Active, Object.Scale, picture.Color) = (true, new Vector3(1.6f), Ink.WithAlpha(0)))
        .Then(Object.ScaleTo(1, 0.18f).Ease(Ease.InQuad))
        .With(picture.FadeTo(Ink.A, 0.1f))
        .Call(sound.Play);
}
