/*
 * Maps the bank's progress onto a configured range and leaves it to subclasses to draw the result.
 */
using System.Numerics;

namespace Halvark.LiveOpsClient;

/// <summary>Shows how full the piggy bank is between two ends.</summary>
public abstract class BaseProgressPiggyComponent : BasePiggyBankContainerComponent
{
    /// <summary>
    /// X is shown at progress 0 and Y at 1: with (0.2, 0.8), a half-full bank shows 0.5.
    /// </summary>
    public Vector2 Interpolation { get; init; } = new(0, 1);

    protected override void PopulateInternal(PiggyBankContainerLayoutValue value, ILiveOpsProcessDelegate liveOpsProcessDelegate) =>
        ShowProgress(float.Lerp(Interpolation.X, Interpolation.Y, value.Progress));

    protected abstract void ShowProgress(float progress);
}
