/*
 * Puts an SDL window behind IWindow. The constructor sets SDL's hints before it starts the video
 * subsystem, then creates the graphics, which own the window pointer kept here. Poll takes events
 * from SDL's queue and sends them through Translate, which maps them to the engine's kinds and
 * yields null for the rest. Pointer positions come out in pixels, whether they arrive in window
 * units or as fractions.
 */
using System.Numerics;
using SDL;
using Silk.NET.OpenGL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The window of the program. It stays hidden until it has a picture.</summary>
sealed unsafe class SdlWindow : IWindow
{
    /// <summary>Room enough for any; the real one is not known before the window is shown.</summary>
    const float TitleBarHeight = 40;

    readonly SdlGraphics graphics;
    readonly SDL_Window* window;
    /// <summary>
    /// The index is the pointer number, and default marks a free slot. Slots are never removed, so
    /// lifting one finger does not renumber the others.
    /// </summary>
    readonly List<SDL_FingerID> fingers = [];
    bool isShown;

    public SdlWindow(AppOptions options)
    {
        LinuxLibraries.Quieten();
        // The program ends itself on a signal, and fingers are pointers of their own.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        // Otherwise a quick click arrives twice under window managers that look at clicks first.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);
        // The click that brings the window to the front is meant for what it hits.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new StartFailure($"This game needs a display to open its window on ({SDL_GetError()}).");
        graphics = new(options.Title, Fitting(options.WindowSize), SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        window = graphics.Window;
        SDL_SetWindowMinimumSize(window, 180, 320);
        // Acts on the context that is current on this thread, which creating it has just made this
        // one.
        SDL_GL_SetSwapInterval(1);
        // Without this SDL sends no text events, only keys.
        SDL_StartTextInput(window);
        if (OperatingSystem.IsLinux()) X11Covering.Watch(window);
    }

    public Int2 PixelSize
    {
        get
        {
            int width, height;
            // A failed query gives 1 by 1 rather than an empty size.
            return SDL_GetWindowSizeInPixels(window, &width, &height) ? new(width, height) : new(1, 1);
        }
    }

    public GL Graphics => graphics.Gl;

    /// <summary>
    /// A scale of 1.5 gives 144. Anything below 1, such as the 0 of a failed query, counts as 1.
    /// </summary>
    public float Dpi => 96 * MathF.Max(1, SDL_GetWindowDisplayScale(window));

    public float RefreshRate => Display == null || Display->refresh_rate <= 0 ? 60 : Display->refresh_rate;

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    SDL_DisplayMode* Display => SDL_GetDesktopDisplayMode(SDL_GetDisplayForWindow(window));

    float Density => SDL_GetWindowPixelDensity(window);

    public bool Poll(out WindowEvent e)
    {
        SDL_Event next;
        while (SDL_PollEvent(&next))
        {
            // An event without a counterpart is skipped instead of ending the loop, because false
            // tells the caller that the queue is empty.
            if (Translate(next) is not { } known) continue;
            e = known;
            return true;
        }

        e = default;
        return false;
    }

    /// <summary>
    /// Rounds up, so that 0.4 ms waits for 1 ms and not for 0, which would not sleep. The null
    /// leaves the event in the queue for Poll.
    /// </summary>
    public void WaitForEvent(double seconds) => SDL_WaitEventTimeout(null, (int)Math.Ceiling(Math.Max(0, seconds) * 1000));

    public void Wake()
    {
        // Translate has no case for this type, so Poll drops it; it serves only to end the wait.
        // SDL copies the event, so a local will do.
        var nothing = new SDL_Event { user = new() { type = (uint)SDL_EventType.SDL_EVENT_USER } };
        SDL_PushEvent(&nothing);
    }

    public void Present()
    {
        // If showing fails the flag stays false and the next frame tries again. Hide does not
        // reset it, so a later Present leaves a hidden window hidden.
        if (!isShown) isShown = SDL_ShowWindow(window);
        SDL_GL_SwapWindow(window);
    }

    public void Hide() => SDL_HideWindow(window);

    public void SetIcon(SKBitmap icon)
    {
        // SDL takes straight alpha, so ReadPixels converts the icon into a second bitmap.
        using var straight = new SKBitmap(icon.Info.WithAlphaType(SKAlphaType.Unpremul));
        icon.PeekPixels().ReadPixels(straight.Info, straight.GetPixels(), straight.RowBytes);
        // The surface only borrows the bitmap's pixels, so the bitmap has to outlive it. The
        // window keeps a copy of its own, and both can go afterwards.
        var surface = SDL_CreateSurfaceFrom(
            straight.Width, straight.Height, SDL_PIXELFORMAT_RGBA32, straight.GetPixels(), straight.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    public bool OpenLink(string url)
    {
        // Throws on an address that is not absolute. Uri gives the scheme in lower case, which
        // matters to the case-sensitive search in Take.
        var scheme = new Uri(url).Scheme;
        // Every desktop has something that opens a page of the web.
        if (OperatingSystem.IsLinux() && !scheme.StartsWith("http") && !LinkPrograms.Installed.Take(scheme))
        {
            Log.Info($"No program takes links of the kind '{scheme}'.");
            return false;
        }

        if (SDL_OpenURL(url)) return true;
        Log.Warning($"The link could not be opened: {SDL_GetError()}");
        return false;
    }

    public void Dispose()
    {
        // The window and its context have to go before the subsystem they came from.
        graphics.Dispose();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>The wanted size, or less of the same shape on a display that is too small for it.</summary>
    static Int2 Fitting(Int2 wanted)
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free)) return wanted;
        // The tighter side decides, and 1 keeps the window from growing. For 540 by 960 on a free
        // area of 1280 by 760, the height gives 720 / 960 = 0.75, so the window becomes 405 by
        // 720.
        var part = MathF.Min(1, MathF.Min(free.w / (float)wanted.X, (free.h - TitleBarHeight) / wanted.Y));
        return new((int)(wanted.X * part), (int)(wanted.Y * part));
    }

    WindowEvent? Translate(in SDL_Event e)
    {
        switch (e.Type)
        {
            // A button that ButtonOf does not know fails the guard and ends in the default case;
            // keys that map to None do the same below.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when ButtonOf(e.button.Button) is { } button:
                return new(WindowEventKind.PointerDown) { Button = button, Position = Pixels(e.button.x, e.button.y) };
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when ButtonOf(e.button.Button) is { } button:
                return new(WindowEventKind.PointerUp) { Button = button, Position = Pixels(e.button.x, e.button.y) };
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                return new(WindowEventKind.PointerMove) { Position = Pixels(e.motion.x, e.motion.y) };
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                return new(WindowEventKind.Wheel) { Wheel = e.wheel.y, Position = Pixels(e.wheel.mouse_x, e.wheel.mouse_y) };
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                return Touch(WindowEventKind.PointerDown, e.tfinger);
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                return Touch(WindowEventKind.PointerMove, e.tfinger);
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                return Touch(WindowEventKind.PointerUp, e.tfinger);
            case SDL_EventType.SDL_EVENT_KEY_DOWN when SdlKeys.Find(e.key.key) is var key and not Key.None:
                return new(WindowEventKind.KeyDown) { Key = key };
            case SDL_EventType.SDL_EVENT_KEY_UP when SdlKeys.Find(e.key.key) is var key and not Key.None:
                return new(WindowEventKind.KeyUp) { Key = key };
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                return new(WindowEventKind.Text) { Text = e.text.GetText() };
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                return new(WindowEventKind.FocusGained);
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                return new(WindowEventKind.FocusLost);
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                return new(WindowEventKind.Minimised);
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                return new(WindowEventKind.Restored);
            // Another display can bring a new Dpi or RefreshRate even at the same size, so it is
            // reported as a resize too.
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                return new(WindowEventKind.Resized);
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                return new(WindowEventKind.Covered);
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                return new(WindowEventKind.Exposed);
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED or SDL_EventType.SDL_EVENT_QUIT:
                return new(WindowEventKind.Close);
            default:
                return null;
        }
    }

    WindowEvent Touch(WindowEventKind kind, SDL_TouchFingerEvent e)
    {
        // Prefers the finger's own slot, then a free one, then a new one. Fingers A and B get 0
        // and 1; when A lifts and C lands, C gets 0 while B keeps 1.
        var pointer = fingers.IndexOf(e.fingerID);
        if (pointer < 0) pointer = fingers.IndexOf(default);
        if (pointer < 0)
        {
            pointer = fingers.Count;
            fingers.Add(default);
        }

        // Lifting frees the slot, yet the event below still carries its number.
        fingers[pointer] = kind == WindowEventKind.PointerUp ? default : e.fingerID;
        var size = PixelSize;
        // Finger positions are fractions of the window, so they scale with its pixel size and not
        // with Density: 0.5 of 1080 pixels is 540.
        return new(kind) { Pointer = pointer, Position = new(e.x * size.X, e.y * size.Y) };
    }

    /// <summary>
    /// Mouse positions come in window units: at a density of 2, (100, 50) becomes (200, 100).
    /// </summary>
    Vector2 Pixels(float x, float y) => new Vector2(x, y) * Density;

    static PointerButton? ButtonOf(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => PointerButton.Left,
        SDLButton.SDL_BUTTON_RIGHT => PointerButton.Right,
        SDLButton.SDL_BUTTON_MIDDLE => PointerButton.Middle,
        _ => null,
    };
}
