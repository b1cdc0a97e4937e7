/*
 * Writes the amount with two decimals and a point in every language: 12.5 becomes "12.50".
 */
namespace Halvark.LiveOpsClient;

/// <summary>What the piggy bank holds.</summary>
public sealed class AccumulatedAmountPiggyComponent : BasePiggyBankContainerComponent
{
    protected override void PopulateInternal(PiggyBankContainerLayoutValue value, ILiveOpsProcessDelegate liveOpsProcessDelegate) => Label.Text = TextOf(value.AccumulatedAmount);
}
