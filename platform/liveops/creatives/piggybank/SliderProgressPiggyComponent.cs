/*
 * Sets the interpolated progress as the slider's value, adding a slider where there is none.
 */
using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>By the slider beside it.</summary>
public sealed class SliderProgressPiggyComponent : BaseProgressPiggyComponent
{
    protected override void ShowProgress(float progress) => Object.GetOrAdd<Slider>().Value = progress;
}
