using System.Numerics;

namespace Engine;

/// <summary>Holds over what the object's content wants, along each axis where it is not 0.</summary>
public sealed class LayoutSize : Component, ILayoutSize
{
    Vector2 min;
    Vector2 preferred;
    Vector2 flexible;

    public Vector2 Min
    {
        get => min;
        set => Change(ref min, value);
    }

    public Vector2 Preferred
    {
        get => preferred;
        set => Change(ref preferred, value);
    }

    public Vector2 Flexible
    {
        get => flexible;
        set => Change(ref flexible, value);
    }

    void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        if (IsAttached) Layout.Mark(Object);
    }
}
