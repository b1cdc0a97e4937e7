using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>The button beside it breaks the piggy bank: not before there is enough in it, and not before the player has joined.</summary>
public sealed class ButtonPiggyBankComponent : BasePiggyBankContainerComponent
{
    protected override void PopulateInternal(PiggyBankContainerLayoutValue value, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        Object.Active = !value.NeedsOptIn;
        if (Object.Get<Control>() is { } control) control.Interactable = value.AccumulatedAmount >= value.MinAmount;
    }
}
