/*
 * Opens and closes the board of a game scene, and checks that a call made while it is already
 * moving or closed completes at once.
 */
namespace Tiles.Tests;

public class MainGameTests
{
    [Fact]
    public void A_board_opens_and_closes_once()
    {
        using var session = new GameSession();
        var board = session.MainGame;
        var closed = 0;
        board.Closed += () => closed++;
        Assert.True(board.StartAnimationClose().IsCompleted);

        var opening = board.StartAnimationOpen();
        Assert.True(board.StartAnimationOpen().IsCompleted);
        session.Advance(0.2);
        Assert.True(opening.IsCompletedSuccessfully);

        var closing = board.StartAnimationClose();
        Assert.True(board.StartAnimationClose().IsCompleted);
        // The closing ends between 0.5 and 0.7 seconds, and Closed comes only then.
        session.Advance(0.5);
        Assert.Equal((false, 0), (closing.IsCompleted, closed));
        session.Advance(0.2);
        Assert.Equal((true, 1), (closing.IsCompletedSuccessfully, closed));
    }
}
