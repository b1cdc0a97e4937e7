/*
 * Ranks the sections that DebugViewGameFlowModel adds to its tab.
 */
namespace Tiles;

public enum DebugSubviewOrderInTab
{
    Boosters,
}
