using Engine;

namespace Tiles;

/// <summary>Lives as long as the application, since it remembers the games of all scenes.</summary>
public sealed class DifficultyAdjustmentInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<LevelUsageJournal>().As<ILevelUsageJournal, LevelUsageJournal>();
        container.Single<LevelUsageJournalRandom>().As<ILevelUsageJournal>();
        container.Single<LevelUsageJournalProvider>();
        container.Single<LevelUsageLogger>().As<ILevelUsageLogger>();
        container.Single<DifficultyAdjustment>().As<IDifficultyAdjustment>();
        container.Single<UsageDdaStrategy>().As<IDdaStrategy, UsageDdaStrategy>();
        container.Single<DdaBasedOnUsageState>();
    }
}
