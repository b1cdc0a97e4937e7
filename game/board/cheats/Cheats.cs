/*
 * Creates the goal, finish, teleport and difficulty cheats once, together with this object, and
 * gives all four the same game model, so that they act on whatever game it holds when they are
 * called.
 */
namespace Tiles;

/// <summary>What testers can do to a game without playing it.</summary>
public sealed class Cheats(
    IGameModel gameModel,
    TeleportingTilesMechanics teleportingTilesMechanics,
    Blocks blocks,
    UsageDdaStrategy usageDdaStrategy,
    ITileGameChapterLevelManager chapterLevelManager,
    IGameServer gameServer)
{
    public GoalsCheats GoalsCheats { get; } = new(gameModel);
    public FinishGameCheats FinishGameCheats { get; } = new(gameModel, blocks, gameServer);
    public TeleportingCheats TeleportingCheats { get; } = new(gameModel, teleportingTilesMechanics);
    public DdaCheats DdaCheats { get; } = new(usageDdaStrategy, chapterLevelManager, gameModel);
}
