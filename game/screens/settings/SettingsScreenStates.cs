namespace Tiles;

/// <summary>From where the settings were opened.</summary>
public enum SettingsScreenStates
{
    Home,
    Game,
    DailyChallengeGame,
}
