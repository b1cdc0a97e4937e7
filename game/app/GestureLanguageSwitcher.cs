/*
 * Connects drawn gestures to the LanguageSelector. Initialize teaches the shared detector two
 * symbols, listens for them and applies the stored setting; a detected symbol then moves the
 * language one step on or back. Dispose stops the listening.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Lets testers draw a Z to see the next language, and its mirror image for the one before.</summary>
public sealed class GestureLanguageSwitcher(LanguageSelector languageSelector) : IInitializable, IDisposable
{
    const string ZedName = "zed";
    const string AntiZedName = "antiZed";

    readonly PreferenceValueBool shouldSwitchLanguages = new("switchLanguagesWithGestures");

    public bool ShouldSwitchLanguages
    {
        get => shouldSwitchLanguages;
        // Stores the setting and passes it to the detector in one go, so that it takes effect
        // without a restart.
        set => Detector.DetectGestures = shouldSwitchLanguages.Value = value;
    }

    /// <summary>
    /// The detector must exist before Initialize, Dispose or the setter of ShouldSwitchLanguages
    /// runs.
    /// </summary>
    static DebugGesturesDetector Detector => DebugGesturesDetector.Instance!;

    public void Initialize()
    {
        // The strokes in drawing order: the upper bar, the diagonal down to the left, the lower
        // bar.
        Detector.AddGestureSymbol(ZedName, GestureDirection.Right, GestureDirection.DownLeft, GestureDirection.Right);
        Detector.AddGestureSymbol(AntiZedName, GestureDirection.Left, GestureDirection.DownRight, GestureDirection.Left);
        Detector.GestureSymbolDetected += OnGestureSymbolDetected;
        Detector.DetectGestures = shouldSwitchLanguages;
    }

    /// <summary>The detector outlives the scene.</summary>
    public void Dispose() => Detector.GestureSymbolDetected -= OnGestureSymbolDetected;

    void OnGestureSymbolDetected(string name)
    {
        if (name == ZedName) languageSelector.SwitchBetweenLanguages(1);
        else if (name == AntiZedName) languageSelector.SwitchBetweenLanguages(-1);
    }
}
