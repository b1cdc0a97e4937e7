namespace Halvark;

/// <summary>Anticlockwise, in steps of 45 degrees.</summary>
public enum GestureDirection
{
    Right,
    UpRight,
    Up,
    UpLeft,
    Left,
    DownLeft,
    Down,
    DownRight,
}
