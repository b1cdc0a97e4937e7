
namespace Halvark.LiveOpsClient;

/// <summary>Shows how full the piggy bank is, by the parts below it.</summary>
public sealed class PiggyBankContainerComponent() : BaseLiveOpsPopupElementComponent(ElementType.PiggyBankContainer)
{
    public void OnOptInPiggyBankUI() => Interact();

    private protected override void PopulateInternal(ElementLayout layout, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        var bank = layout.Read<PiggyBankContainerLayoutValue>();
        foreach (var part in Object.Below<BasePiggyBankContainerComponent>(inactive: true)) part.Populate(bank, liveOpsProcessDelegate);
    }
}
