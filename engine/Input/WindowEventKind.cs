namespace Engine;

enum WindowEventKind
{
    PointerDown,
    PointerMove,
    PointerUp,
    Wheel,
    KeyDown,
    KeyUp,
    Text,
    FocusGained,
    FocusLost,
    Minimised,
    Restored,
    Resized,

    /// <summary>Other windows hide all of it.</summary>
    Covered,

    /// <summary>It can be seen again, and what it showed is lost.</summary>
    Exposed,
    Close,
}
