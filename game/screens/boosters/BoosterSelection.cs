using Halvark.UI;

namespace Tiles;

public sealed class BoosterSelection(INavigation navigation) : IBoosterSelection
{
    public async Task<string[]?> SelectBoosters()
    {
        var popup = navigation.Push<PopupSelectBooster>();
        await popup.ClosingBegan;
        return popup.SelectedBoosterIds;
    }
}
