/*
 * Plays a window without a display: Send and Resize queue events, and Poll hands them out in the
 * same order. Nothing is drawn, and waiting returns at once.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine;

/// <summary>A window that nobody sees, for tests.</summary>
sealed class HeadlessWindow(Int2 size) : IWindow
{
    readonly Queue<WindowEvent> events = new();

    public Int2 PixelSize { get; private set; } = size;

    public GL? Graphics => null;

    public float Dpi => 160;

    public float RefreshRate => 60;

    public string Clipboard { get; set; } = "";

    public List<string> OpenedLinks { get; } = [];

    /// <summary>False as on a machine without a program for them.</summary>
    public bool TakesLinks { get; set; } = true;

    public void Send(WindowEvent e) => events.Enqueue(e);

    public void Resize(Int2 to)
    {
        // The size changes before the event is queued, so whoever polls it already reads the new
        // one.
        PixelSize = to;
        Send(new(WindowEventKind.Resized));
    }

    public bool Poll(out WindowEvent e) => events.TryDequeue(out e);

    public void WaitForEvent(double seconds) { }

    public void Wake() { }

    public void Present() { }

    public void Hide() { }

    public void SetIcon(SKBitmap icon) { }

    public bool OpenLink(string url)
    {
        // A refused link leaves no trace in the list.
        if (TakesLinks) OpenedLinks.Add(url);
        return TakesLinks;
    }

    public void Dispose() { }
}
