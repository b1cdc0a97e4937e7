/*
 * Pins down the JSON form of a saved game, so that records already on a device can still be read,
 * and the fallback for level data of older records.
 */
using Halvark;

namespace Tiles.Tests;

public class GameStateDataTests
{
    [Fact]
    public void A_record_survives_being_saved()
    {
        var data = new GameStateData { State = GameStates.Revived, BoardDimensions = new(8, 10), GameStartData = new() };
        data.GameStartData.BoostersStartData.BoostersUsed["booster_transform"] = true;
        data.SetLevelTypeBackwardCompatible("goals");

        var json = JSON.Serialize(data);
        var copy = JSON.Deserialize<GameStateData>(json)!;

        // Comparing the two texts covers whatever is serialized, without naming each member.
        Assert.Equal(json, JSON.Serialize(copy));
        // The state is stored as the number 3 but the game type by its name, so renumbering the
        // states would change what saved records mean.
        Assert.StartsWith("""{"GameType":"Classic","State":3,"LevelNumber":0,"LevelHash":null,""", json);
        Assert.Contains("""BoardDimensions":{"x":8,"y":10}""", json);
        Assert.Equal(new(8, 10), copy.BoardDimensions);
        Assert.True(copy.GameStartData!.BoostersStartData.BoostersUsed["booster_transform"]);
    }

    [Fact]
    public void Records_of_older_versions_have_their_level_type_elsewhere()
    {
        var old = JSON.Deserialize<GameStateData>("""{"LevelType":"match_four","Match4TilesInHand":2}""")!;
        Assert.Equal(("match_four", 2), (old.GetLevelTypeBackwardCompatible(), old.GetMatch4TilesInHandBackwardCompatible()));

        // Once the newer object is there it wins, although the old field still says match_four.
        old.LevelTypesData = new() { LevelType = "goals" };
        Assert.Equal("goals", old.GetLevelTypeBackwardCompatible());
    }
}
