/*
 * Order numbers for the tutorials after the deal; AfterDealFlow sorts by them.
 */
namespace Tiles;

public static class AfterDealFlowOrder
{
    public const int FtueTutorialOrder = 0;
    public const int LevelTypeTutorialOrder = 1;
    public const int PowerUpTutorialOrder = 2;
}
