/*
 * Adds the help used in a finished game to the journal of its flow, and one retry if the game was
 * not won. Sequential games count only at the frontier level, random games at any level, other
 * flows not at all.
 */
namespace Tiles;

/// <summary>Enters finished games into the journal. Won levels that are played again do not count.</summary>
public sealed class LevelUsageLogger(IRecords recordsProvider, LevelUsageJournalProvider journalProvider) : ILevelUsageLogger
{
    public void HandleGameFinished(bool justWon, GameStateData gameStateData)
    {
        // A win is already in the records: after winning level 8 the maximum is 8, after losing it
        // the maximum is still 7, and both give 8.
        var frontier = recordsProvider.MaxLevelNumberWon + (justWon ? 0 : 1);
        var isRecorded = gameStateData.GameTypeFlow switch
        {
            GameTypeFlow.SagaSequential => gameStateData.LevelNumber == frontier,
            GameTypeFlow.SagaRandom => true,
            _ => false,
        };
        if (!isRecorded || journalProvider.GetJournal(gameStateData.GameTypeFlow) is not { } journal) return;
        journal.AddLevelUsagesFromGameState(gameStateData);
        if (!justWon) journal.AddRetry(gameStateData.LevelNumber, 1);
    }
}
