/*
 * Registers Magic Match ahead of Shuffle, so that it wins when both apply, and the
 * PowerUpReminders that asks them on each tick.
 */
using Engine;

namespace Tiles;

public sealed class PowerUpRemindersInstaller : IInstaller
{
    public void Install(Container container)
    {
        // In this order they are asked.
        container.Single<MagicMatchReminder>().As<IPowerUpReminder>();
        container.Single<ShuffleReminder>().As<IPowerUpReminder>();
        container.Single<PowerUpReminders>().As<ITickable>();
    }
}
