/*
 * Binds the three power-ups under IPowerUp, with their shop, analytics, shufflers and unlockers.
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
        // Only the shuffle power-up gets this container as its IShuffler; a consumer elsewhere
        // must bind its own.
        container.Single<ShufflersContainer>().As<IShuffler>().OnlyInto<PowerUpShuffle>();
        // One unlocker per power-up id, so a new id in PowerUps gets its unlocker without a change
        // here.
        foreach (var id in PowerUpConstants.PowerUps) container.Single<PowerUpUnlocker>().As<IPowerUpUnlocker>().With(id);
        container.Single<PowerUpsUnlockerProvider>();
        container.Single<PowerUpsProvider>();
        container.Single<PowerUpUndo>().As<IPowerUp, IDisposable>();
        container.Single<PowerUpMagicMatch>().As<IPowerUp, IDisposable>();
        container.Single<PowerUpShuffle>().As<IPowerUp, IDisposable>();
    }
}
