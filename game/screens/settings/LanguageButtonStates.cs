/*
 * Combines two separate facts: picked in the list, and now in use.
 */
namespace Tiles;

public enum LanguageButtonStates
{
    Unselected,
    UnselectedAndCurrent,
    Selected,
    SelectedAndCurrent,
}
