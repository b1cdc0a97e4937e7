/*
 * Shows a part from 0 to 1 as a slider fill inside a track. Create builds the tree and returns the
 * component, whose Object is the bar to add to a screen. SetTo jumps and AnimateWithRemapTo
 * slides; both go through Remap and first stop a running slide.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A bar that fills up.</summary>
public sealed class ProgressBarAnimator : Component
{
    const float SlideDuration = 0.55f;
    const float BeginningSeconds = 0.2f;
    const float Inset = 5;

    readonly Slider slider = new() { Interactable = false };

    /// <summary>What a beginning fills: less would have no room for its round ends.</summary>
    float least;

    public static ProgressBarAnimator Create(float width, float height, Sprite? filling = null)
    {
        var fill = new SceneObject("Fill") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Sprite = filling ?? Art.BarFill }] };
        // The smallest fill is as wide as it is high: a bar of 410 by 50 has an inside of 400 by
        // 40, which gives 0.1.
        var bar = new ProgressBarAnimator { least = (height - 2 * Inset) / (width - 2 * Inset) };
        bar.slider.Fill = fill;
        _ = new SceneObject("Progress")
        {
            Box = { Size = new(width, height) },
            Components = [bar, bar.slider, new Image { Sprite = Art.BarTrack }],
            Children = [new("Inside") { Box = { Anchors = Anchors.Fill, Size = new(-2 * Inset) }, Children = [fill] }],
        };
        return bar;
    }

    /// <param name="part">0 to 1.</param>
    public void SetTo(float part)
    {
        Tween.KillAll(this);
        // Remap(0) still gives the smallest fill, so an empty bar has to hide it.
        slider.Fill!.Active = part > 0;
        slider.Value = Remap(part);
    }

    public Task AnimateWithRemapTo(float part)
    {
        Tween.KillAll(this);
        // A hidden fill grows from nothing while the slider already moves.
        if (part > 0 && !slider.Fill!.Active)
        {
            (slider.Fill.Active, slider.Fill.Scale) = (true, Vector3.Zero);
            slider.Fill.ScaleTo(1, BeginningSeconds);
        }

        // OutBack runs a little past the target and returns. The task lets callers wait for the
        // end.
        return Tween.To(this, () => slider.Value, value => slider.Value = value, Remap(part), SlideDuration).Ease(Ease.OutBack).Ended;
    }

    /// <summary>
    /// With a least of 0.1, a part of 0.5 becomes 0.55, and 1 stays 1.
    /// </summary>
    float Remap(float part) => least + Math.Clamp(part, 0, 1) * (1 - least);
}
