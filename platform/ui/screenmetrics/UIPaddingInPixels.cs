/*
 * Moves an edge of the box, or changes its height, to leave room for the ad banner. On each screen
 * change Apply turns Padding into canvas units and passes Add only the difference from the offset
 * already in the box. previousUiOffset must therefore match what was really added, or the room
 * would grow with each change.
 */
using System.Numerics;
using Engine;
using Halvark.Ads;

namespace Halvark.UI;

/// <summary>Keeps room for the banner of the ads.</summary>
public sealed class UIPaddingInPixels : ScreenFollower
{
    /// <summary>The width that small banners are made for.</summary>
    const float SmallBannerWidth = 320;

    /// <summary>
    /// In canvas units, and zero until the first Apply.
    /// </summary>
    Vector2 previousUiOffset;

    public enum Mode
    {
        TopPadding = 1,
        LeftPadding = 2,
        BottomPadding = 3,
        RightPadding = 4,
        Height = 5,
    }

    public required Mode PaddingMode { get; init; }

    /// <summary>In pixels of a display with 160 dots per inch.</summary>
    public float SmallBannerPadding { get; init; }

    public float BigBannerPadding { get; init; }

    /// <summary>Small banners grow with the width of the screen.</summary>
    public bool AdjustForAdaptiveBanners { get; init; }

    float Padding
    {
        get
        {
            if (SDK.Ads.GetBannerType() == BannerType.BigBanner) return BigBannerPadding;
            // A screen 1080 pixels wide at scale 3 is 360 units wide, 1.125 times the small
            // banner, so a padding of 50 becomes 56.25.
            return AdjustForAdaptiveBanners ? SmallBannerPadding * (DeviceDisplay.width / DeviceDisplay.nativeScaleFactor / SmallBannerWidth) : SmallBannerPadding;
        }
    }

    protected override void Apply(ScreenManager screen)
    {
        var length = PaddingMode is Mode.TopPadding or Mode.BottomPadding or Mode.Height ? DeviceDisplay.height : DeviceDisplay.width;
        // Padding 50 at scale 3 is 150 pixels; on a screen 2400 high with a canvas 800 high that
        // makes 50 canvas units. Add uses only the component along the padded side.
        var offset = Padding * DeviceDisplay.nativeScaleFactor / length * RootCanvas().Box.Rect.Size;
        Add(offset - previousUiOffset);
        previousUiOffset = offset;
    }

    SceneObject RootCanvas()
    {
        var root = Object;
        for (var above = Object; above != null; above = above.Parent)
        {
            // The walk goes on to the top, so the outermost canvas wins; without one the object
            // itself is returned.
            if (above.Get<Canvas>() != null) root = above;
        }

        return root;
    }

    void Add(Vector2 offset)
    {
        var box = Object.Box;
        switch (PaddingMode)
        {
            case Mode.TopPadding:
                // Subtracted, because the top and right edges move inwards when OffsetMax shrinks;
                // left and bottom do so when OffsetMin grows.
                box.OffsetMax -= new Vector2(0, offset.Y);
                break;
            case Mode.LeftPadding:
                box.OffsetMin += new Vector2(offset.X, 0);
                break;
            case Mode.BottomPadding:
                box.OffsetMin += new Vector2(0, offset.Y);
                break;
            case Mode.RightPadding:
                box.OffsetMax -= new Vector2(offset.X, 0);
                break;
            case Mode.Height:
                box.Size += new Vector2(0, offset.Y);
                break;
        }
    }
}
