/*
 * Creates a hidden SDL window with an OpenGL context and owns both until Dispose. The order in the
 * constructor matters: attributes, window, context, then the GL functions, which are looked up by
 * name through SDL.
 */
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Engine;

/// <summary>A window that OpenGL 3.3 draws to.</summary>
sealed unsafe class SdlGraphics : IDisposable
{
    readonly SDL_GLContextState* context;

    public SdlGraphics(string title, Int2 size, SDL_WindowFlags flags)
    {
        // SDL reads these when it makes the window.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        Window = SDL_CreateWindow(title, size.X, size.Y, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        // A failed window also leaves the context null, so the one check below covers both steps,
        // and SDL_GetError still holds the reason.
        context = Window == null ? null : SDL_GL_CreateContext(Window);
        if (context == null) throw new StartFailure($"This game needs a graphics driver with OpenGL 3.3 or newer ({SDL_GetError()}).");
        Gl = GL.GetApi(static name => SDL_GL_GetProcAddress(name));
    }

    public SDL_Window* Window { get; }

    public GL Gl { get; }

    /// <summary>Lets this thread draw, or lets go for another one.</summary>
    public void Use(bool on) => SDL_GL_MakeCurrent(Window, on ? context : null);

    public void Dispose()
    {
        // The context goes before the window it was made for.
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(Window);
    }
}
