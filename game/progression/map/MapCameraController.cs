using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>
/// Lets the player drag the map up and down. It glides on when it is let go, and springs back at its ends. The upper end
/// lies a little above the last level of the chapter that the player has reached.
/// </summary>
public sealed class MapCameraController : CameraController, IDraggable, IScrollable
{
    const float UsualFrameRate = 60;
    const float FasterOutside = 3;

    /// <summary>Glide speed that one notch of the wheel adds.</summary>
    const float WheelSpeed = 18;

    [Service] readonly Blocks blocks = null!;
    ProgressionMap map = null!;
    Tween? activeTween;
    bool isDragging;
    Vector2 pointer;
    float position;
    float dragSpeed;
    float velocity;

    /// <summary>The point of the map in the middle of the view, after each move.</summary>
    public event Action<Vector3>? OnCameraPositionChanged;

    /// <summary>Carries the camera over the map.</summary>
    public SceneObject CameraOrigin => Camera.Object.Parent!;

    /// <summary>Room for the buttons below the first level.</summary>
    public float MarginBottom { get; init; } = 470;

    /// <summary>How far a drag may pull beyond the ends.</summary>
    public float ElasticMargin { get; init; } = 200;

    /// <summary>The part of the overshoot that goes in each frame.</summary>
    public float ElasticBounceSpeed { get; init; } = 0.15f;

    public float SnapPointOffset { get; init; } = 150;

    public float InputSmoothingSpeed { get; init; } = 0.2f;

    public float DecelerationSpeed { get; init; } = 0.05f;

    /// <summary>With the smoothing above, the map glides on as fast as it was dragged.</summary>
    public float Inertia { get; init; } = 0.2f;

    ProgressionMapModel Model => map.Model;

    /// <summary>The lowest point to look at: there the view ends where the map ends.</summary>
    float Bottom => Model.Bounds.Min.Y - MarginBottom + Camera.Size;

    /// <summary>A little above the last level that the chapter has, but never below the lower end.</summary>
    float Top => MathF.Max(map.LastLevelOfCurrentChapterPosition.Y + SnapPointOffset, Bottom);

    public void Init(ProgressionMap map)
    {
        this.map = map;
        Model.FocusPosition = CameraOrigin.Position;
        Model.FocusPositionChanged += focus => CameraOrigin.Position = focus;
    }

    public void SetCameraToPosition(Vector3 position)
    {
        StopMoving();
        Apply(TargetOf(position));
    }

    public Tween SlideCameraToPosition(Vector3 position, Easing ease, float duration)
    {
        StopMoving();
        return activeTween = Tween.To(this, () => this.position, Apply, TargetOf(position), duration).Ease(ease);
    }

    public void DragStarted(PointerEvent e)
    {
        if (activeTween is { IsRunning: true }) return;
        (isDragging, pointer, position) = (true, e.Position, Model.FocusPosition.Y);
    }

    public void Dragged(PointerEvent e)
    {
        if (blocks.MapCameraBlock.IsBlocked || !isDragging) return;
        var way = Camera.OnPlane(e.Position).Y - Camera.OnPlane(pointer).Y;
        pointer = e.Position;

        // Beyond the ends it gets harder.
        if (position > Top && way < 0) way *= Math.Clamp(1 - (position - Top) / ElasticMargin, 0, 1);
        if (position < Bottom && way > 0) way *= Math.Clamp(1 - (Bottom - position) / ElasticMargin, 0, 1);
        dragSpeed += way;
        Apply(position - way);
    }

    public void DragEnded(PointerEvent e)
    {
        if (!isDragging) return;
        (isDragging, velocity) = (false, dragSpeed);
    }

    public void Scrolled(PointerEvent e)
    {
        if (blocks.MapCameraBlock.IsBlocked || isDragging || activeTween is { IsRunning: true }) return;
        velocity -= e.Wheel * WheelSpeed / Inertia;
    }

    protected override void OnFrame(float delta)
    {
        if (!map.IsPopulated || delta <= 0) return;
        dragSpeed *= 1 - Math.Clamp(InputSmoothingSpeed, 0, 1);
        if (isDragging || activeTween is { IsRunning: true }) return;
        Glide(delta * (App.Current.TargetFrameRate > 0 ? App.Current.TargetFrameRate : UsualFrameRate));
    }

    void Glide(float frames)
    {
        var y = Model.FocusPosition.Y;
        if (y > Top) y += (Top - y) * Math.Clamp(ElasticBounceSpeed, 0, 1);
        if (y < Bottom) y += (Bottom - y) * Math.Clamp(ElasticBounceSpeed, 0, 1);
        var isOutside = y > Top || y < Bottom;
        velocity *= 1 - Math.Clamp((isOutside ? FasterOutside : 1) * DecelerationSpeed * frames, 0, 1);
        Apply(y - Inertia * velocity);
    }

    void StopMoving()
    {
        activeTween?.Kill();
        (isDragging, velocity) = (false, 0);
        position = Model.FocusPosition.Y;
    }

    float TargetOf(Vector3 world) => Math.Clamp(world.Y, Bottom, Top);

    void Apply(float y)
    {
        position = Math.Clamp(y, Bottom - ElasticMargin, Top + ElasticMargin);
        var focus = Model.FocusPosition with { Y = position };
        if (Vector3.Distance(focus, Model.FocusPosition) < 1e-5f) return;
        Model.FocusPosition = focus;
        OnCameraPositionChanged?.Invoke(new(focus.X, Math.Clamp(focus.Y, Model.Bounds.Min.Y, Model.Bounds.Max.Y), 0));
    }
}
