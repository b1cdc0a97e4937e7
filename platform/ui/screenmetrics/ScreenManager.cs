using System.Numerics;
using Engine;

namespace Halvark.UI;

/// <summary>Tells how large the screen is in the hand, and when that changes.</summary>
public sealed class ScreenManager : ComponentSingleton<ScreenManager>
{
    Canvas? canvas;
    (Int2 Pixels, Vector2 Canvas, float Dpi) previous;

    public event Action? ScreenChanged;

    /// <summary>A screen with this diagonal is a wide one.</summary>
    public float MinWidescreenDiagonalInInches { get; init; } = 1000;

    public float MinScreenWidthForBigBannerInInches { get; init; } = 1000;

    static Screen Screen => App.Current.Screen;

    /// <summary>A window keeps its shape, and so the canvas its size, when it grows.</summary>
    (Int2 Pixels, Vector2 Canvas, float Dpi) Now => (Screen.Size, canvas?.Object.Box.Rect.Size ?? Vector2.Zero, KVQScreen.dpi);

    public bool HasTopSafeArea() => GetTopSafeAreaOffset() > 0;

    /// <summary>Pixels that a notch hides.</summary>
    public float GetTopSafeAreaOffset() => Screen.Size.Y - Screen.SafeArea.Top;

    public bool HasBottomSafeArea() => GetBottomSafeAreaOffset() > 0;

    public float GetBottomSafeAreaOffset() => Screen.SafeArea.Y;

    public bool IsPortraitOrientation() => Screen.Size.X < Screen.Size.Y;

    public bool IsLandscapeOrientation() => !IsPortraitOrientation();

    public bool IsWideScreen() => new Vector2(Screen.Size.X, Screen.Size.Y).Length() / KVQScreen.dpi >= MinWidescreenDiagonalInInches;

    public bool IsWideForBigBanner() => Screen.Size.X / KVQScreen.dpi >= MinScreenWidthForBigBannerInInches;

    protected override void OnCreated()
    {
        base.OnCreated();
        canvas = Object.Above<Canvas>();
        previous = Now;
    }

    protected override void OnStarted() => ScreenChanged?.Invoke();

    protected override void OnFrame(float delta)
    {
        var now = Now;
        if (now == previous) return;
        previous = now;
        ScreenChanged?.Invoke();
    }
}
