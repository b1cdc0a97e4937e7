/*
 * Wraps a window, hands most calls straight on to it, and adds two things: a queue of made-up
 * input and a list of frame times. Poll gives out the queued events before those of the real
 * window. It also marks the frames: one begins with the first Poll after a Poll that found
 * nothing, and lasts until the next such Poll.
 */
using System.Numerics;
using Engine;
using Silk.NET.OpenGL;
using SkiaSharp;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Benchmarks;

/// <summary>A real window that notes how long each frame took, and is tapped by the benchmark beside the player's mouse.</summary>
sealed class WatchedWindow(IWindow window) : IWindow
{
    readonly Queue<WindowEvent> taps = new();
    readonly List<double> frames = [];
    bool isInFrame;
    long frameStart;

    public Int2 PixelSize => window.PixelSize;

    public GL? Graphics => window.Graphics;

    public float Dpi => window.Dpi;

    public float RefreshRate => window.RefreshRate;

    public string Clipboard
    {
        get => window.Clipboard;
        set => window.Clipboard = value;
    }

    public bool IsShown { get; private set; }

    /// <summary>The milliseconds of all frames since the last call, in order.</summary>
    public List<double> TakeFrames()
    {
        // The copy keeps the caller's list intact when the frames are cleared.
        var taken = frames.ToList();
        frames.Clear();
        return taken;
    }

    public void Tap(Vector2 at)
    {
        taps.Enqueue(new(WindowEventKind.PointerDown) { Position = at });
        taps.Enqueue(new(WindowEventKind.PointerUp) { Position = at });
    }

    public void Press(Key key)
    {
        taps.Enqueue(new(WindowEventKind.KeyDown) { Key = key });
        taps.Enqueue(new(WindowEventKind.KeyUp) { Key = key });
    }

    public void Close() => taps.Enqueue(new(WindowEventKind.Close));

    public bool Poll(out WindowEvent e)
    {
        if (!isInFrame) BeginFrame();
        // An empty answer ends the polling of this frame, so the next call begins a new one.
        isInFrame = taps.TryDequeue(out e) || window.Poll(out e);
        return isInFrame;
    }

    public void WaitForEvent(double seconds)
    {
        // With input in the queue there is no waiting, since the real window knows nothing of it
        // and could sleep on.
        if (taps.Count == 0) window.WaitForEvent(seconds);

        // Nobody sees how long a still picture stays.
        frameStart = 0;
    }

    public void Wake() => window.Wake();

    public void Present()
    {
        window.Present();
        IsShown = true;
    }

    public void Hide() => window.Hide();

    public void SetIcon(SKBitmap icon) => window.SetIcon(icon);

    public bool OpenLink(string url) => window.OpenLink(url);

    public void Dispose() => window.Dispose();

    void BeginFrame()
    {
        var now = Stopwatch.GetTimestamp();
        // Zero means that no frame is being timed, as at the start or after a wait, so nothing is
        // noted.
        if (frameStart != 0) frames.Add(Stopwatch.GetElapsedTime(frameStart, now).TotalMilliseconds);
        frameStart = now;
    }
}
