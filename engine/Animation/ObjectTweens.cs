using System.Numerics;

namespace Engine;

public static class ObjectTweens
{
    public static Tween MoveTo(this SceneObject o, Vector3 end, float seconds) => throw new NotImplementedException();

    public static Tween MoveXTo(this SceneObject o, float end, float seconds) => throw new NotImplementedException();

    public static Tween MoveYTo(this SceneObject o, float end, float seconds) => throw new NotImplementedException();

    public static Tween MoveZTo(this SceneObject o, float end, float seconds) => throw new NotImplementedException();

    public static Tween MoveLocalTo(this SceneObject o, Vector3 end, float seconds) => throw new NotImplementedException();

    public static Tween ScaleTo(this SceneObject o, Vector3 end, float seconds) => throw new NotImplementedException();

    public static Tween ScaleTo(this SceneObject o, float end, float seconds) => o.ScaleTo(new Vector3(end), seconds);

    public static Tween TurnTo(this SceneObject o, Vector3 degrees, float seconds) => throw new NotImplementedException();

    public static Tween ShakePosition(this SceneObject o, float seconds, Vector3 strength, int shakes = 10, float randomness = 90) => throw new NotImplementedException();

    public static Tween ShakeRotation(this SceneObject o, float seconds, Vector3 strength, int shakes = 10, float randomness = 90) => throw new NotImplementedException();

    public static Tween MoveTo(this Box box, Vector2 end, float seconds) => throw new NotImplementedException();
}
