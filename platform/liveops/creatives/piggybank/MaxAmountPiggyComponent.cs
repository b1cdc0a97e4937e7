/*
 * Writes the bank's upper limit into the label, as text made by the shared TextOf.
 */
namespace Halvark.LiveOpsClient;

/// <summary>What the piggy bank can hold.</summary>
public sealed class MaxAmountPiggyComponent : BasePiggyBankContainerComponent
{
    protected override void PopulateInternal(PiggyBankContainerLayoutValue value, ILiveOpsProcessDelegate liveOpsProcessDelegate) => Label.Text = TextOf(value.MaxAmount);
}
