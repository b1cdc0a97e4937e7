/*
 * Works out for a level on the map where the backpack starts on the screen and whether the flow
 * for a completed chapter is shown.
 */
using Engine;

namespace Tiles;

/// <summary>On the map the backpack comes out of the chest beside the level.</summary>
public sealed class MapRewardsAnimationParamsProvider(Camera camera, MapPresenter mapPresenter, RewardsModel rewardsModel) : IRewardsAnimationParamsProvider
{
    public RewardScreenAnimationParams GetRewardScreenAnimationParams(int level)
    {
        // Without a chest, or without a view of the node, the start position stays at its default.
        var hasChest = rewardsModel.LevelsWithRewards.Exists(it => it.LevelNumber == level);
        return new()
        {
            ReferenceCamera = camera,
            ShouldShowChapterCompleteFlow = mapPresenter.GetLevelNodeModel(level) is { IsEndOfChapter: true },
            BackpackStartScreenPosition = hasChest && mapPresenter.GetLevelNodeView(level) is { } node ? camera.ToScreen(node.Backpack.WorldPosition) : default,
        };
    }
}
