using Halvark;
using Tiles;

namespace Levels;

/// <summary>What the player gets for levels, chapters and pictures.</summary>
static class Prizes
{
    /// <summary>Every fifth level of the map has one. The end of a chapter brings a chest anyway.</summary>
    public static Reward[] OfLevel(LevelPlan plan)
    {
        if (plan.Chapter.IsPicture || plan.Number % 5 != 0 || plan == plan.Chapter.Levels[^1]) return [];
        return (plan.Number % 20) switch
        {
            5 => [New(RewardTypes.PowerUpShuffle, 1)],
            10 => [New(RewardTypes.TileTransformBooster, 1)],
            15 => [New(RewardTypes.PowerUpMagicMatch, 1)],
            _ => [New(RewardTypes.PowerUpUndo, 2), New(RewardTypes.TileDestructionBooster, 1)],
        };
    }

    public static Reward[] OfChapter(ChapterPlan chapter) => chapter.IsPicture
        ? [Chest(New(RewardTypes.Coins, 30), New(RewardTypes.PowerUpShuffle, 1))]
        : [Chest(New(RewardTypes.Coins, 30 + 10 * chapter.Id), New(RewardTypes.PowerUpMagicMatch, 1), New(RewardTypes.TileTransformBooster, 1))];

    static Reward New(string type, int quantity) => new() { RewardType = type, Quantity = quantity };

    static Reward Chest(params List<Reward> content) => new() { RewardType = RewardTypes.Chest, Quantity = 1, Rewards = content };
}
