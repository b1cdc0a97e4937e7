using Engine;

namespace Tiles.Tests;

static class SeenTutorials
{
    /// <summary>Whoever plays has agreed to the terms.</summary>
    public static void AcceptTerms(TestHost host) => host.App.Preferences.Set("KVQ_AdManager_GDPRConsentStatus", 1);

    /// <summary>Most tests are about players who know the game.</summary>
    public static void Remember(TestHost host)
    {
        AcceptTerms(host);
        foreach (var key in new[] { "was_tutorial_shown", "match_4_tutorial_shown", "goals_tutorial_shown", "teleporting_tiles_tutorial_shown" })
            host.App.Preferences.Set(key, 1);
        host.App.Preferences.Set("daily_challenge_unlocking_time", "2020-01-01T00:00:00.0000000Z");
        foreach (var powerUp in PowerUpConstants.PowerUps) host.App.Preferences.Set($"was_powerup_unlocked_{powerUp}", 1);
    }
}
