/*
 * Builds tweens for the common movements of scene objects and boxes. Each gets a getter that is
 * read only when the tween begins, so that a delayed or queued one starts from where the object
 * then is. The object or box is also the owner: the tween stops once that is destroyed, and
 * Tween.KillAll finds it by that.
 */
using System.Numerics;

namespace Engine;

public static class ObjectTweens
{
    public static Tween MoveTo(this SceneObject o, Vector3 end, float seconds) =>
        Tween.To(o, () => o.WorldPosition, value => o.WorldPosition = value, end, seconds);

    /// <summary>
    /// Reads the position anew at each step and replaces only X, so that it can run beside MoveYTo
    /// and MoveZTo.
    /// </summary>
    public static Tween MoveXTo(this SceneObject o, float end, float seconds) =>
        Tween.To(o, () => o.WorldPosition.X, value => o.WorldPosition = o.WorldPosition with { X = value }, end, seconds);

    public static Tween MoveYTo(this SceneObject o, float end, float seconds) =>
        Tween.To(o, () => o.WorldPosition.Y, value => o.WorldPosition = o.WorldPosition with { Y = value }, end, seconds);

    public static Tween MoveZTo(this SceneObject o, float end, float seconds) =>
        Tween.To(o, () => o.WorldPosition.Z, value => o.WorldPosition = o.WorldPosition with { Z = value }, end, seconds);

    public static Tween MoveLocalTo(this SceneObject o, Vector3 end, float seconds) =>
        Tween.To(o, () => o.Position, value => o.Position = value, end, seconds);

    public static Tween ScaleTo(this SceneObject o, Vector3 end, float seconds) =>
        Tween.To(o, () => o.Scale, value => o.Scale = value, end, seconds);

    public static Tween ScaleTo(this SceneObject o, float end, float seconds) => o.ScaleTo(new Vector3(end), seconds);

    /// <summary>Takes the shorter way.</summary>
    public static Tween TurnTo(this SceneObject o, Vector3 degrees, float seconds) =>
        Tween.To(o, () => o.Rotation, value => o.Rotation = value, Numbers.Turn(degrees), seconds);

    /// <summary>
    /// Sets the position back at the end. Randomness is in degrees: each swing turns from the last
    /// by half a circle, give or take up to that much.
    /// </summary>
    public static Tween ShakePosition(this SceneObject o, float seconds, Vector3 strength, int shakes = 10, float randomness = 90) =>
        new ShakeTween(o, () => o.Position, value => o.Position = value, seconds, strength, shakes, randomness);

    /// <summary>
    /// Strength is in degrees, as it is added to Degrees.
    /// </summary>
    public static Tween ShakeRotation(this SceneObject o, float seconds, Vector3 strength, int shakes = 10, float randomness = 90) =>
        new ShakeTween(o, () => o.Degrees, value => o.Degrees = value, seconds, strength, shakes, randomness);

    public static Tween MoveTo(this Box box, Vector2 end, float seconds) =>
        Tween.To(box, () => box.Position, value => box.Position = value, end, seconds);
}
