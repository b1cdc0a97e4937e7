using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Drawing without a display. One context serves the whole process, one test at a time: several side by side crash
/// the driver.
/// </summary>
static class Offscreen
{
    static readonly Lock Gate = new();
    static SdlGraphics? graphics;
    static int users;

    /// <summary>Draws the view of an application.</summary>
    public static Picture Draw(Renderer renderer, Int2 size)
    {
        var pixels = new byte[size.X * size.Y * 4];
        Run(renderer, size, gl =>
        {
            renderer.DrawView();
            gl.ReadPixels(0, 0, (uint)size.X, (uint)size.Y, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        });
        return new(size.X, size.Y, pixels);
    }

    /// <summary>Hands over an action that draws a frame which nobody sees.</summary>
    public static void Play(Renderer renderer, Int2 size, Action<Action> play) => Run(renderer, size, gl => play(() =>
    {
        renderer.DrawView();
        gl.Finish();
    }));

    /// <summary>Draws as into a window, where only changes are drawn. Null when there are none.</summary>
    public static Picture? DrawChanges(Renderer renderer, Int2 size)
    {
        byte[]? pixels = null;
        Run(renderer, size, gl =>
        {
            if (!renderer.Draw()) return;
            pixels = new byte[size.X * size.Y * 4];
            renderer.Shown!.Use();
            gl.ReadPixels(0, 0, (uint)size.X, (uint)size.Y, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        });
        return pixels == null ? null : new(size.X, size.Y, pixels);
    }

    static void Run(Renderer renderer, Int2 size, Action<GL> draw)
    {
        lock (Gate)
        {
            var gl = Use();
            if (!renderer.IsOpen) renderer.Open(gl);
            try
            {
                using (new RenderTarget(gl, size)) draw(gl);
            }
            finally
            {
                Release(gl);
            }
        }
    }

    /// <summary>A renderer that has drawn before may draw in any frame, as what lies behind a popup. False: it has not.</summary>
    public static bool Begin(Renderer renderer)
    {
        if (!renderer.IsOpen) return false;
        Gate.Enter();
        Use();
        return true;
    }

    public static void End()
    {
        Release(graphics!.Gl);
        Gate.Exit();
    }

    public static void Close(Renderer renderer)
    {
        if (!renderer.IsOpen) return;
        lock (Gate)
        {
            var gl = Use();
            renderer.Close();
            Release(gl);
        }
    }

    static GL Use()
    {
        if (graphics == null)
        {
            SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
            if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO)) throw new StartFailure($"Nothing can be drawn offscreen ({SDL_GetError()}).");
            graphics = new("", new(16, 16), default);
        }

        if (users++ == 0) graphics.Use(true);
        return graphics.Gl;
    }

    /// <summary>The next test may run on another thread. What is not finished before would pile up in memory.</summary>
    static void Release(GL gl)
    {
        gl.Finish();
        if (--users == 0) graphics!.Use(false);
    }
}
