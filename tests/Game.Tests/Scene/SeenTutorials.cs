using Engine;

namespace Tiles.Tests;

static class SeenTutorials
{
    /// <summary>Most tests are about players who know the game.</summary>
    public static void Remember(TestHost host)
    {
        foreach (var key in new[] { "was_tutorial_shown", "match_4_tutorial_shown", "goals_tutorial_shown", "teleporting_tiles_tutorial_shown" })
            host.App.Preferences.Set(key, 1);
        foreach (var powerUp in PowerUpConstants.PowerUps) host.App.Preferences.Set($"was_powerup_unlocked_{powerUp}", 1);
    }
}
