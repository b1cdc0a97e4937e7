using System.Numerics;

namespace Engine;

/// <summary>The view of fixed ratio in the middle of the window.</summary>
public sealed class Screen
{
    readonly float ratio;

    internal Screen(float ratio) => this.ratio = ratio;

    public Int2 Size { get; private set; }

    public float Dpi { get; private set; } = 160;

    /// <summary>All of the view: the window has no notches.</summary>
    public Rect SafeArea => new(0, 0, Size.X, Size.Y);

    public float RefreshRate { get; private set; } = 60;

    public event Action? Changed;

    internal Int2 WindowSize { get; private set; }

    /// <summary>The view's lower left corner in the window, y up.</summary>
    internal Int2 Corner { get; private set; }

    internal void Fit(Int2 whole, float dpi, float refreshRate)
    {
        var width = Math.Min(whole.X, (int)MathF.Round(whole.Y * ratio));
        var height = Math.Min(whole.Y, (int)MathF.Round(whole.X / ratio));
        var size = new Int2(Math.Max(1, width), Math.Max(1, height));
        var isNew = size != Size;
        Size = size;
        WindowSize = whole;
        Corner = new((whole.X - size.X) / 2, (whole.Y - size.Y) / 2);
        (Dpi, RefreshRate) = (dpi, refreshRate);
        if (isNew) Changed.Raise();
    }

    /// <summary>Beside the view the window shows nothing that could be met.</summary>
    internal bool Contains(Vector2 point) => SafeArea.Contains(point);

    /// <summary>From pixels of the window, y down, to pixels of the view, y up.</summary>
    internal Vector2 FromWindow(Vector2 point) => new(point.X - Corner.X, WindowSize.Y - point.Y - Corner.Y);

    internal Vector2 ToWindow(Vector2 point) => new(point.X + Corner.X, WindowSize.Y - point.Y - Corner.Y);
}
