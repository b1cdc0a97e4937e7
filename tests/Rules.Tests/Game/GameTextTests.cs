/*
 * Checks that a board can go from text or a level record to a game and back to text.
 */
namespace Tiles.Tests;

public class GameTextTests
{
    [Fact]
    public void A_printed_board_can_be_read_again()
    {
        // The middle layer holds one empty cell and must still be printed, or the layers above
        // would change their index.
        const string text = "A.b\n..*\n-\n.\n-\n..\n.C";
        Assert.Equal(text, GameText.Read(text).Print());
    }

    /// <summary>The way from a report to the fault: the record, the seed and the taps.</summary>
    [Fact]
    public void A_record_a_seed_and_the_taps_give_the_same_game_for_ever()
    {
        // The record adds up: 12 tiles below, one above and two in the stack make 15, which is 6 +
        // 6 + 3.
        var game = GameText.Load(
            """
            {"id":7,"type":"teleporting","tp_schema":{"tap_count_to_teleport":2,"mode":"random"},"data":{
                "ls":[{"c2":"4t4j4t","w":4,"h":3},{"c2":"1s1t","w":2,"h":1}],"tt":[6,6,3],
                "cd":{"0,1,0":"0","1,1,0":"1","2,1,0":"2","3,1,0":"3"},"cds":{"0,0,1":"2t"}}}
            """,
            seed: 5);
        Assert.Equal("BAAB\nbcac\nBACA\n-\nAB", game.Print());
        // Two classic A and a teleporting one match, so B alone is left in the hand. Four taps
        // also set off two teleports.
        game.Tap("AAaB");
        Assert.Equal("BAAB\nccb.\nB.CA\n-\n.B", game.Print());
        Assert.Equal("B", game.Hand());
    }
}
