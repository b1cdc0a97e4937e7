/*
 * Picks the journal whose flow equals the given one; if there is none it logs an exception and
 * returns null, which callers must handle.
 */
using Engine;

namespace Tiles;

public sealed class LevelUsageJournalProvider(ILevelUsageJournal[] levelUsageJournals)
{
    public ILevelUsageJournal? GetJournal(string? gameFlowType)
    {
        var journal = Array.Find(levelUsageJournals, journal => journal.GameTypeFlow == gameFlowType);
        if (journal == null) Log.Exception(new ArgumentException($"No level usage journal for game flow type {gameFlowType}"));
        return journal;
    }
}
