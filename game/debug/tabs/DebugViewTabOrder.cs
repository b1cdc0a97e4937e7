/*
 * Numbers the debug tabs in order of declaration, from 0 for General to 9 for DateTime.
 */
namespace Tiles;

public enum DebugViewTabOrder
{
    General,
    GameFlow,
    Popups,
    Shop,
    EditDda,
    Dda,
    LiveOps,
    Ad,
    Level,
    DateTime,
}
