/*
 * Leads back to the map, handing source screen and level number on unchanged.
 */
namespace Tiles;

public sealed class HomeScreenTransitionMap(INavigationHelper navigationHelper) : IHomeScreenTransition
{
    public Task ShowHomeScreen(string screenSource, int levelNumber) => navigationHelper.ShowMap(screenSource, levelNumber);
}
