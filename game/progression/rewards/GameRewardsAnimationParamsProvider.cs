using Engine;

namespace Tiles;

/// <summary>Over a game the backpack comes from the left, out of sight.</summary>
public sealed class GameRewardsAnimationParamsProvider(Camera camera) : IRewardsAnimationParamsProvider
{
    public RewardScreenAnimationParams GetRewardScreenAnimationParams(int level) => new()
    {
        ReferenceCamera = camera,
        BackpackStartScreenPosition = new(-camera.PixelSize.X / 3, camera.PixelSize.Y / 8),
    };
}
