namespace Halvark.LiveOpsClient;

/// <summary>To be seen only while the player has yet to join.</summary>
public sealed class OptInButtonPiggyComponent : BasePiggyBankContainerComponent
{
    protected override void PopulateInternal(PiggyBankContainerLayoutValue value, ILiveOpsProcessDelegate liveOpsProcessDelegate) =>
        Object.Active = value.NeedsOptIn;
}
