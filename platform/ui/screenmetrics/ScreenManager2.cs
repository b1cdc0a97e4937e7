/*
 * Turns the screen's pixels, density and safe area into a ScreenData snapshot and hands it to
 * listeners. Measure runs at start, and again from OnFrame when the size in pixels has moved by
 * more than Tolerance. It stores the snapshot, fills DebugInfo if there is one, then raises
 * ScreenChanged and after it PostScreenChanged. LayoutAdjuster uses both the event and
 * CurrentScreenData, which holds only zeros and false before the first measure.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Halvark.UI;

/// <summary>Measures the screen in inches, and tells which kind of device it belongs to.</summary>
public sealed class ScreenManager2 : ComponentSingleton<ScreenManager2>
{
    /// <summary>
    /// In pixels, as it is compared with differences in screen size.
    /// </summary>
    public const float Tolerance = 0.1f;
    /// <summary>
    /// In pixels of inset; LayoutAdjuster takes the padding off only above this.
    /// </summary>
    public const float TopSafeThreshold = 10;
    public const float BottomSafeThreshold = 10;

    /// <summary>
    /// Looked for inside the device's model string, so "iPhone12" also fits "iPhone12,1".
    /// </summary>
    static readonly string[] ModelsWithTopNotch = ["iPhone12", "iPhone13", "iPhone14"];

    /// <summary>
    /// The size in pixels at the last measure, which OnFrame compares with.
    /// </summary>
    Vector2 current;

    public event Action<ScreenManager2, ScreenData>? ScreenChanged;

    /// <summary>After everybody has heard of the change.</summary>
    public event Action<ScreenManager2, ScreenData>? PostScreenChanged;

    /// <summary>Its reference height is what the insets are told in.</summary>
    public required Canvas CanvasScaler { get; init; }

    /// <summary>In inches.</summary>
    public float TabletDiagonalSize { get; init; } = 7;

    /// <summary>
    /// Not subtracted here: it travels in the snapshot, and LayoutAdjuster applies it.
    /// </summary>
    public float TopSafePadding { get; init; }

    public float BottomSafePadding { get; init; }

    /// <summary>Shows developers what was measured.</summary>
    public Label? DebugInfo { get; init; }

    public ScreenData CurrentScreenData { get; private set; }

    protected override void OnStarted() => Measure();

    protected override void OnFrame(float delta)
    {
        var size = App.Current.Screen.Size;
        if (MathF.Abs(size.X - current.X) > Tolerance || MathF.Abs(size.Y - current.Y) > Tolerance) Measure();
    }

    void Measure()
    {
        var screen = App.Current.Screen;
        // Has to be renewed here, or OnFrame would measure again on each frame.
        current = new(screen.Size.X, screen.Size.Y);
        // A screen of 1170 by 2532 at 460 DPI is about 2.54 by 5.50 inches, with a diagonal of
        // 6.06 and a ratio of 0.46: narrow, and below the default tablet size of 7.
        var (inches, ratio) = (current / screen.Dpi, current.X / current.Y);
        // The safe area is measured from the bottom, so its Y is the strip hidden below, and what
        // lies above its Top is the strip hidden by a notch: 2532 - 2391 gives 141.
        var (top, bottom) = (current.Y - screen.SafeArea.Top, screen.SafeArea.Y);
        var scale = current.Y / CanvasScaler.Reference.Y;
        // The ratio is width by height: 9 by 16 gives 0.5625 and counts as narrow, 3 by 4 gives
        // 0.75 and falls in the 4:3 range. A square screen counts as portrait.
        CurrentScreenData = new()
        {
            ScreenWidthInInches = inches.X,
            ScreenHeightInInches = inches.Y,
            ScreenDiagonalInInches = inches.Length(),
            TopSafeArea = top,
            TopSafeAreaPadding = TopSafePadding,
            TopSafeAreaThreshold = TopSafeThreshold,
            TopSafeAreaUIScale = top * scale,
            BottomSafeArea = bottom,
            BottomSafeAreaPadding = BottomSafePadding,
            BottomSafeAreaThreshold = BottomSafeThreshold,
            BottomSafeAreaUIScale = bottom * scale,
            IsTablet = inches.Length() >= TabletDiagonalSize,
            IsPortrait = inches.X <= inches.Y,
            IsNarrowDevice = ratio < 0.5875f,
            Is43AspectRatio = ratio is > 0.725f and < 0.775f,
            IsIphoneWithTopNotch = ModelsWithTopNotch.Any(Device.Current.Model.Contains),
        };
        // Set before the events, so listeners find the text and CurrentScreenData already renewed.
        if (DebugInfo != null) DebugInfo.Text = Describe(screen, CurrentScreenData);
        ScreenChanged?.Invoke(this, CurrentScreenData);
        PostScreenChanged?.Invoke(this, CurrentScreenData);
    }

    string Describe(Screen screen, ScreenData data) => string.Create(CultureInfo.InvariantCulture, $"""
        According to ScreenManager...
        DPI: {screen.Dpi}
        Width: {screen.Size.X}, Height: {screen.Size.Y}
        Safe Area: {screen.SafeArea}
        According to CanvasScaler...
        Reference Resolution: {CanvasScaler.Reference}
        Current Screen Data
        Screen Width in Inches: {data.ScreenWidthInInches}"
        Screen Height in Inches: {data.ScreenHeightInInches}"
        Diagonal Size in Inches: {data.ScreenDiagonalInInches}"
        Top Safe Area: {data.TopSafeArea}
        Bottom Safe Area: {data.BottomSafeArea}
        Is Tablet?: {data.IsTablet}
        Is Portrait?: {data.IsPortrait}
        Top Safe Area (UI Scale): {data.TopSafeAreaUIScale}
        Bottom Safe Area (UI Scale): {data.BottomSafeAreaUIScale}
        """);

    /// <summary>Insets are in pixels, those with "UI scale" for layouts.</summary>
    public readonly record struct ScreenData
    {
        public float ScreenWidthInInches { get; init; }

        public float ScreenHeightInInches { get; init; }

        public float ScreenDiagonalInInches { get; init; }

        public float TopSafeArea { get; init; }

        public float TopSafeAreaPadding { get; init; }

        public float TopSafeAreaThreshold { get; init; }

        public float BottomSafeArea { get; init; }

        public bool IsTablet { get; init; }

        public bool IsPortrait { get; init; }

        public bool IsNarrowDevice { get; init; }

        public float TopSafeAreaUIScale { get; init; }

        public float BottomSafeAreaUIScale { get; init; }

        public float BottomSafeAreaPadding { get; init; }

        public float BottomSafeAreaThreshold { get; init; }

        public bool IsIphoneWithTopNotch { get; init; }

        public bool Is43AspectRatio { get; init; }
    }
}
