namespace Halvark.LiveOpsClient;

/// <summary>What the piggy bank must hold to be broken.</summary>
public sealed class MinBreakAmountPiggyComponent : BasePiggyBankContainerComponent
{
    protected override void PopulateInternal(PiggyBankContainerLayoutValue value, ILiveOpsProcessDelegate liveOpsProcessDelegate) => Label.Text = TextOf(value.MinAmount);
}
