/*
 * Checks that music layers fade in and out with the intensity, first on a bare set of tracks and
 * then in a running game, where the intensity follows the board.
 */
using Engine;

namespace Tiles.Tests;

public class MusicTests
{
    static readonly Sound Tune = Sound.File("sounds/tap");

    /// <summary>
    /// The middle player has no sound, which shows that a gap neither stops nor shifts the layers
    /// around it.
    /// </summary>
    static readonly Template<TrackController> Tracks = new(tracks => new("Music")
    {
        Components = [tracks],
        Children = [new() { Components = [new TrackPlayer(Tune)] }, new() { Components = [new TrackPlayer()] }, new() { Components = [new TrackPlayer(Tune)] }],
    });

    [Fact]
    public void Layers_come_in_one_after_the_other_and_an_empty_one_stays_silent()
    {
        using var host = new TestHost();
        var tracks = host.Show(Tracks);
        host.Advance(6);
        Assert.Equal([1, 0, 0], Volumes());

        tracks.Intensity = 0.7f;
        host.Advance(2.5);
        // Both upper layers are halfway in after 2.5 seconds. At 0.4 the third fades out again, so
        // its threshold lies between 0.4 and 0.7.
        Assert.Equal([1, 0.5f, 0.5f], Volumes());

        tracks.Intensity = 0.4f;
        host.Advance(6);
        Assert.Equal([1, 1, 0], Volumes());
        // Volume and playing are separate: the middle speaker is at full volume without playing,
        // the third plays on at volume 0.
        Assert.Equal([true, false, true], tracks.Object.Below<Speaker>().Select(speaker => speaker.IsPlaying));

        float[] Volumes() => [.. tracks.Object.Below<Speaker>().Select(speaker => MathF.Round(speaker.Volume, 1))];
    }

    [Fact]
    public void The_music_thickens_as_the_board_empties_and_is_calm_again_on_the_map()
    {
        using var game = new RunningGame();
        game.OpenLevel();
        var tracks = game.Get<TrackController>();
        Assert.Equal(0, tracks.Intensity);
        game.Get<PowerUpsProvider>().GetPowerUp(PowerUpConstants.PowerUpMagicMatch)!.UseForFree();
        game.Advance(3);
        // One Magic Match brings the intensity from 0 to 3 of 9, a third.
        Assert.Equal(3f / 9, tracks.Intensity, 0.001);

        game.Get<GameProcess>().ExitGame("Settings").Forget();
        game.Advance(5);
        Assert.Equal(0, tracks.Intensity);
    }
}
