using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

public class RandomTapsTests
{
    /// <summary>A logged exception fails the test by itself.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_is_tapped_and_whenever_the_game_goes_on(int seed)
    {
        var random = new Random(seed);
        using var host = new TestHost(new() { Seed = seed });
        host.App.Preferences.Set("tiles_last_level_won", random.Next(5, 100));
        host.Start(ProjectScene.Recipe);
        host.Advance(4);
        for (var taps = 0; taps < 1500; taps++)
        {
            host.Press(new Vector2(random.Next(host.App.Screen.Size.X), random.Next(host.App.Screen.Size.Y)));
            if (random.Next(10) == 0) host.Advance(0.2);
            host.Release();
            if (random.Next(50) == 0) host.Press(Key.Escape);
            if (random.Next(100) == 0) host.Pause(true);
            if (random.Next(10) == 0) host.Frame(0.3);
            host.Advance(Math.Pow(random.NextDouble(), 4));
            host.Pause(false);
        }

        host.Advance(20);
        Assert.NotEmpty(host.App.Scenes.Current!.Container.Get<INavigation>().Stack);
    }
}
