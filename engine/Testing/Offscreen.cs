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
    static int turns;

    /// <summary>Draws the view of an application.</summary>
    public static Picture Draw(Renderer renderer, Int2 size)
    {
        var pixels = new byte[size.X * size.Y * 4];
        Run(renderer, size, (gl, _) =>
        {
            renderer.DrawView();
            gl.ReadPixels(0, 0, (uint)size.X, (uint)size.Y, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        });
        return new(size.X, size.Y, pixels);
    }

    /// <summary>Hands over an action that draws a frame which nobody sees.</summary>
    public static void Play(Renderer renderer, Int2 size, Action<Action> play) => Run(renderer, size, (gl, target) => play(() =>
    {
        // A popup that has opened since has drawn elsewhere.
        target.Use();
        renderer.DrawView();
        gl.Finish();
    }));

    /// <summary>Draws as into a window, where only changes are drawn. Null when there are none.</summary>
    public static Picture? DrawChanges(Renderer renderer, Int2 size)
    {
        byte[]? pixels = null;
        Run(renderer, size, (gl, _) =>
        {
            if (!renderer.Draw()) return;
            pixels = new byte[size.X * size.Y * 4];
            renderer.Shown!.Use();
            gl.ReadPixels(0, 0, (uint)size.X, (uint)size.Y, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        });
        return pixels == null ? null : new(size.X, size.Y, pixels);
    }

    /// <summary>
    /// Lets an application that has drawn before draw in all that follows, as what lies behind a popup, until the turn is
    /// disposed.
    /// </summary>
    public static Turn TurnOf(Renderer renderer) => renderer.IsOpen ? TakeTurn() : default;

    public static void Close(Renderer renderer)
    {
        using var turn = TurnOf(renderer);
        renderer.Close();
    }

    static void Run(Renderer renderer, Int2 size, Action<GL, RenderTarget> draw)
    {
        using var turn = TakeTurn();
        var gl = graphics!.Gl;
        if (!renderer.IsOpen) renderer.Open(gl);
        using var target = new RenderTarget(gl, size);
        draw(gl, target);
    }

    static Turn TakeTurn()
    {
        Gate.Enter();
        try
        {
            graphics ??= Open();
            if (turns++ == 0) graphics.Use(true);
            return new(isTaken: true);
        }
        catch
        {
            Gate.Exit();
            throw;
        }
    }

    static SdlGraphics Open()
    {
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO)) throw new StartFailure($"Nothing can be drawn offscreen ({SDL_GetError()}).");
        return new("", new(16, 16), default);
    }

    /// <summary>Only this thread draws. A turn may lie within another one.</summary>
    public readonly struct Turn(bool isTaken) : IDisposable
    {
        public void Dispose()
        {
            if (!isTaken) return;

            // What is not finished would pile up in memory, and the next one may draw on another thread.
            graphics!.Gl.Finish();
            if (--turns == 0) graphics.Use(false);
            Gate.Exit();
        }
    }
}
