/*
 * Holds addresses for loading by name; the value, not the constant's name, must match an asset, or
 * nothing is loaded.
 */
namespace Tiles;

/// <summary>The addresses that code names.</summary>
public static class AddressablesKeys
{
    public const string SagaMapCompleteScreen = "SagaMapComplete";
    public const string TutorialScreenMain = "Screen_MainGameTutorial";
    public const string TutorialPointer = "Tutorial_Pointer";
    public const string TutorialScreenPowerup = "Screen_PowerupUnlocked";
    public const string ScreenRewards = "RewardsScreen";
}
