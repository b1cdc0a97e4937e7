/*
 * Registers what the power-ups share, then an unlocker and the power-up itself for each row of
 * PowerUpKinds.All, and the providers that find them by type.
 */
using Engine;

namespace Tiles;

public sealed class PowerUpsInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<CurrentGameScreen>();
        container.Single<PowerUpServices>();
        container.Single<PowerUpShop>();
        container.Single<PowerUpsAnalytics>().As<IPowerUpsAnalytics>();
        container.Single<GoldenTilesShuffler>();
        container.Single<BoardShuffler>().As<IConfigurableShuffler>();
        container.Single<ShufflersContainer>().As<IShuffler>().OnlyInto<PowerUpShuffle>();
        foreach (var kind in PowerUpKinds.All)
        {
            // The id becomes the unlocker's type, from which it builds its own keys for saving.
            container.Single<PowerUpUnlocker>().As<IPowerUpUnlocker>().With(kind.Id);
            kind.Install(container);
        }
        container.Single<PowerUpsUnlockerProvider>();
        container.Single<PowerUpsProvider>();
    }
}
