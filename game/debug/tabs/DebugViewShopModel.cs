using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>Lists the purchases since the start of the program. A tap copies one with its receipt.</summary>
public sealed class DebugViewShopModel(TileShop tileShop, EconomyConfig economyConfig) : IDebugViewModel
{
    public DebugViewTabOrder TabOrder => DebugViewTabOrder.Shop;

    public bool IsOnlyDebugMode => true;

    public string TabName => "Shop";

    public bool ShouldShow => economyConfig is { ShopConfig.Enabled: true, CoinsConfig.Enable: true };

    public IReadOnlyList<IElementModel> GetView() =>
        [.. tileShop.SessionPurchasesData.Select(purchase => Lines.Fact(Lines.Plain(purchase.ToShortString()), purchase))];
}
