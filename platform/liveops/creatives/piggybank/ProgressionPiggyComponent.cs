using System.Numerics;

namespace Halvark.LiveOpsClient;

/// <summary>To be seen while the piggy bank is full to a percentage of this range, its upper end excluded. Equal ends mean "from there on".</summary>
public sealed class ProgressionPiggyComponent : BasePiggyBankContainerComponent
{
    public Vector2 PercentRange { get; init; }

    protected override void PopulateInternal(PiggyBankContainerLayoutValue value, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        var (from, to) = (MathF.Round(PercentRange.X), MathF.Round(PercentRange.Y));
        var percent = MathF.Floor(value.Progress * 100 + 0.001f);
        Object.Active = from <= percent && (from >= to || percent < to);
    }
}
