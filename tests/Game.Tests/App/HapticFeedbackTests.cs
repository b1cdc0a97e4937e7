/*
 * Checks which placements make the device vibrate, with an Android vibrator imitated by plugins.
 * Start registers the plugins before the project scene is made, and each trigger lands in the list
 * felt, which both hosts share.
 */
using Engine;
using Halvark;

namespace Tiles.Tests;

public class HapticFeedbackTests
{
    [Fact]
    public void Taps_and_power_ups_are_felt_once_the_player_wants_it_and_matches_are_not()
    {
        using var host = new TestHost();
        var felt = new List<string>();
        var haptics = Start(host);
        Play();
        Assert.Empty(felt);
        haptics.HapticFeedbackEnabled = true;
        // Drops anything that switching on may itself have triggered, so only Play is counted.
        felt.Clear();
        Play();
        // Six placements give four pulses: a light one for the tap and medium ones for undo,
        // shuffle and magic_match. The match and the unknown name give none.
        Assert.Equal(["ImpactLight", "ImpactMedium", "ImpactMedium", "ImpactMedium"], felt);

        using var again = host.Restart();
        // The choice must outlast a restart.
        Assert.True(Start(again).HapticFeedbackEnabled);

        void Play()
        {
            foreach (var placement in (string[])["tile_tap", "tile_match", "undo", "shuffle", "magic_match", "no placement"]) haptics.Trigger(placement);
        }

        ITileGameHapticFeedback Start(TestHost host)
        {
            host.Frame(0);
            Plugins.Registered["android.os.Build$VERSION"] = new() { ["SDK_INT"] = _ => 30 };
            var vibrator = new Plugin
            {
                ["hasVibrator"] = _ => true,
                ["hasAmplitudeControl"] = _ => true,
                ["GetManufacturer"] = _ => "Samsung",
                ["trigger"] = arguments =>
                {
                    felt.Add($"{(HapticType)arguments[0]!}");
                    return null;
                },
            };
            Plugins.Registered["HapticHelper"] = new() { [Plugin.New] = _ => vibrator };
            return host.Start(ProjectScene.Recipe).Container.Get<ITileGameHapticFeedback>();
        }
    }
}
