using Engine;
using Halvark.UI;

namespace Tiles;

public sealed class BoosterSelection(INavigation navigation, IGameModel gameModel) : IBoosterSelection
{
    /// <summary>What lies over the game already, such as news of a payment, is read first.</summary>
    public async Task<string[]?> SelectBoosters()
    {
        var game = gameModel.Game;
        await Wait.Until(() => navigation.Stack is [GameScreen] || gameModel.Game != game);
        if (gameModel.Game != game) return null;
        var popup = navigation.Push<PopupSelectBooster>();
        await popup.ClosingBegan;
        return popup.SelectedBoosterIds;
    }
}
