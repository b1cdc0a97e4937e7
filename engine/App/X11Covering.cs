/*
 * Watch fetches the X11 display and window from SDL, hooks Handle into SDL's stream of X events
 * and asks the server for visibility changes. When one reports full cover, Handle pushes an
 * occluded event into SDL's queue. The SDL window number reaches Handle as the hook's user data.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Under X11 SDL does not tell when other windows cover this one: asks the display for it and passes it on.</summary>
static unsafe partial class X11Covering
{
    const int VisibilityNotify = 15;
    const int FullyObscured = 2;
    const int VisibilityChangeMask = 1 << 16;

    public static void Watch(SDL_Window* window)
    {
        var properties = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        // There is no X11 display when SDL runs on another driver, such as Wayland.
        if (display == 0) return;
        var handle = (nint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        if (XGetWindowAttributes(display, handle, out var attributes) == 0) return;
        SDL_SetX11EventHook(&Handle, (nint)(uint)SDL_GetWindowID(window));
        // XSelectInput replaces this client's whole mask, so the events SDL already selected have
        // to be included.
        XSelectInput(display, handle, attributes.OwnEvents | VisibilityChangeMask);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Handle(nint window, nint e)
    {
        var change = (VisibilityEvent*)e;
        if (change->Type == VisibilityNotify && change->State == FullyObscured)
        {
            // That it can be seen again comes as "exposed".
            var covered = new SDL_Event { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED, windowID = (SDL_WindowID)(uint)window } };
            SDL_PushEvent(&covered);
        }

        // Lets SDL go on to process the event itself.
        return true;
    }

    [LibraryImport("libX11.so.6")]
    private static partial int XGetWindowAttributes(nint display, nint window, out WindowAttributes attributes);

    [LibraryImport("libX11.so.6")]
    private static partial int XSelectInput(nint display, nint window, nint events);

    /// <summary>
    /// Xlib fills the whole structure, so the size has to cover it although one field is read. The
    /// offsets are those of 64-bit systems.
    /// </summary>
    [StructLayout(LayoutKind.Explicit, Size = 136)]
    struct WindowAttributes
    {
        [FieldOffset(104)] public nint OwnEvents;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct VisibilityEvent
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(40)] public int State;
    }
}
