/*
 * Switches a play button between its green look and the violet one with vines.
 */
using Engine;

namespace Tiles;

/// <summary>Dresses a play button for hard levels.</summary>
public sealed class ButtonVisuals : Component
{
    public required SceneObject HardLevelVisuals { get; init; }

    public required Label Label { get; init; }

    public void SetHardLevelVisuals(bool isHardLevelVisuals)
    {
        var style = isHardLevelVisuals ? ButtonStyle.Violet : ButtonStyle.Green;
        // Goes through SetGround and not the image, because ButtonLook restores its remembered
        // ground when the button is enabled again. Needs a ButtonLook on the same object.
        Object.Get<ButtonLook>()!.SetGround(style.Ground);
        Label.Outline = style.Outline;
        HardLevelVisuals.Active = isHardLevelVisuals;
    }
}
