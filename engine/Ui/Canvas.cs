using System.Numerics;

namespace Engine;

/// <summary>Holds boxes. The outermost one fills the view; one inside another only sorts.</summary>
public sealed class Canvas : SortGroup, ICanvas
{
    float scale = 1;

    public Vector2 Reference { get; set; } = new(1080, 1920);

    /// <summary>Pixels for one canvas unit.</summary>
    public float Scale => Outer is { } outer ? outer.Scale : scale;

    /// <summary>With a camera the canvas is part of its picture; without one it lies over all cameras.</summary>
    public Camera? Camera { get; set; }

    public float Distance { get; set; } = 100;

    /// <summary>Keeps its own place and size.</summary>
    public bool InWorld { get; set; }

    /// <summary>Inside another canvas: layer and order count among the screens, so that it may lie over a later one.</summary>
    public bool OverridesSorting { get; set; }

    /// <summary>False: pointers meet nothing in it.</summary>
    public bool CatchesPointer { get; set; } = true;

    Canvas? Outer => Object.Parent?.Above<Canvas>();

    internal void Place(Screen screen)
    {
        scale = screen.Size.Y / Reference.Y;
        if (InWorld || Outer != null) return;
        var view = new Vector2(screen.Size.X, screen.Size.Y);
        var (middle, turn, size) = (new Vector3(view / 2, 0), Quaternion.Identity, scale);
        Object.Box.SetLength(0, view.X / scale);
        Object.Box.SetLength(1, view.Y / scale);
        if (Camera.Exists())
        {
            var eye = Camera.Object;
            middle = eye.WorldPosition + eye.Forward * Distance;
            turn = eye.WorldRotation;
            size = HeightSeenBy(Camera) / Reference.Y;
        }

        if (Object.WorldPosition != middle) Object.WorldPosition = middle;
        if (Object.WorldRotation != turn) Object.WorldRotation = turn;
        Object.Scale = new(size);
    }

    float HeightSeenBy(Camera camera) =>
        camera.FieldOfView is { } degrees ? 2 * Distance * MathF.Tan(degrees * MathF.PI / 360) : 2 * camera.Size;

    private protected override void RunningChanged(bool running)
    {
        base.RunningChanged(running);
        if (running) Object.LayoutChanged();
    }
}
