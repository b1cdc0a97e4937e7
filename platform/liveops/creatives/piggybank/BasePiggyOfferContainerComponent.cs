namespace Halvark.LiveOpsClient;

/// <summary>Shows one side of the offer to break the piggy bank.</summary>
public abstract class BasePiggyOfferContainerComponent : BaseContainerElementComponent<ShopItem>;
