using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine;

interface IWindow : IDisposable
{
    Int2 PixelSize { get; }

    /// <summary>Draws into the window. Null: nothing is drawn.</summary>
    GL? Graphics { get; }

    float Dpi { get; }

    float RefreshRate { get; }

    string Clipboard { get; set; }

    /// <summary>The next thing that happened, or false when nothing is left.</summary>
    bool Poll(out WindowEvent e);

    /// <summary>Sleeps until something happens, at most this long.</summary>
    void WaitForEvent(double seconds);

    /// <summary>Ends that sleep; may be called from any thread.</summary>
    void Wake();

    /// <summary>Shows the picture that was drawn, and the window itself with its first one.</summary>
    void Present();

    void Hide();

    void SetIcon(SKBitmap icon);

    bool OpenLink(string url);
}
