namespace Halvark.LiveOpsClient;

/// <summary>Shows one side of an offer. The game has more of them.</summary>
public abstract class BaseOfferContainerComponent : BaseContainerElementComponent<ShopItem>;
