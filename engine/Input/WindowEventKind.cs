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

    /// <summary>What it showed is lost.</summary>
    Exposed,
    Close,
}
