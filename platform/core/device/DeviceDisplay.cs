/*
 * Reads the screen's size and density anew at each access; 320 dots per inch give a scaleFactor of
 * 2.
 */
using Engine;

namespace Halvark;

public static class DeviceDisplay
{
    public static int statusBarHeightInPixels => 0;

    public static float width => App.Current.Screen.Size.X;

    public static float height => App.Current.Screen.Size.Y;

    /// <summary>1 at 160 dots per inch.</summary>
    public static float scaleFactor => KVQScreen.dpi / 160;

    public static float nativeScaleFactor => scaleFactor;
}
