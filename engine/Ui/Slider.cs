namespace Engine;

/// <summary>A value between two ends. One that is not interactable serves as a progress bar.</summary>
public sealed class Slider : Control, IDraggable
{
    float min;
    float max = 1;
    float value;
    bool wholeNumbers;

    public float Min
    {
        get => min;
        set
        {
            min = value;
            Show();
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Show();
        }
    }

    public bool WholeNumbers
    {
        get => wholeNumbers;
        set
        {
            wholeNumbers = value;
            Show();
        }
    }

    /// <summary>Always between the ends.</summary>
    public float Value
    {
        get
        {
            var inside = MathF.Max(min, MathF.Min(max, value));
            return wholeNumbers ? MathF.Round(inside, MidpointRounding.AwayFromZero) : inside;
        }

        set
        {
            var before = Value;
            SetQuietly(value);
            if (Value != before) Changed?.Invoke(Value);
        }
    }

    public Action<float>? Changed { get; set; }

    /// <summary>Reaches from the left to the value.</summary>
    public SceneObject? Fill { get; set; }

    /// <summary>Stands at the value.</summary>
    public SceneObject? Handle { get; set; }

    /// <summary>A list can be dragged by a progress bar in it.</summary>
    bool IDraggable.TakesDrags => IsUsable;

    /// <summary>Sets it without <see cref="Changed"/>.</summary>
    public void SetQuietly(float value)
    {
        this.value = value;
        Show();
    }

    public override void PointerDown(PointerEvent e)
    {
        base.PointerDown(e);
        MoveTo(e);
    }

    public void Dragged(PointerEvent e) => MoveTo(e);

    protected override void OnEnabled() => Show();

    void MoveTo(PointerEvent e)
    {
        var rect = Object.Box.Rect;
        if (!IsUsable || rect.Width <= 0) return;
        var part = (Object.Box.FromScreen(e.Position, e.Camera).X - rect.X) / rect.Width;
        Value = min + (max - min) * Math.Clamp(part, 0, 1);
    }

    void Show()
    {
        var part = max > min ? (Value - min) / (max - min) : 0;
        if (Fill != null) Fill.Box.AnchorMax = Fill.Box.AnchorMax with { X = part };
        if (Handle == null) return;
        Handle.Box.AnchorMin = Handle.Box.AnchorMin with { X = part };
        Handle.Box.AnchorMax = Handle.Box.AnchorMax with { X = part };
    }
}
