/*
 * Picks the canvas reference resolution again on each screen change: one for screens that aren't
 * wide, and two for wide ones, by orientation.
 */
using System.Numerics;
using Engine;

namespace Halvark.UI;

/// <summary>Gives the canvas beside it another resolution on a tablet.</summary>
public sealed class FlipUiScaler : ScreenFollower
{
    public required Vector2 PhoneReferenceResolution { get; init; }

    public required Vector2 TabletPortraitReferenceResolution { get; init; }

    public required Vector2 TabletLandscapeReferenceResolution { get; init; }

    protected override void Apply(ScreenManager screen)
    {
        if (Object.Get<Canvas>() is not { } canvas) return;
        // Orientation counts only on wide screens; the phone resolution serves both ways of
        // holding it.
        if (!screen.IsWideScreen()) canvas.Reference = PhoneReferenceResolution;
        else canvas.Reference = screen.IsPortraitOrientation() ? TabletPortraitReferenceResolution : TabletLandscapeReferenceResolution;
    }
}
