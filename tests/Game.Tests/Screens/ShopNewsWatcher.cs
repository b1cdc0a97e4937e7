using Engine;
using Halvark.UI;

namespace Tiles.Tests;

/// <summary>Fails when news of the shop are gone before anybody could see them.</summary>
sealed class ShopNewsWatcher(NavigationContainer navigation, ITileGameAdManager adManager) : Component
{
    const float SecondsToSee = 0.3f;

    readonly Dictionary<UIScreenWithoutIntent, float> secondsSeen = [];
    UIScreenWithoutIntent? top;

    protected override void OnFrame(float delta)
    {
        var stack = navigation.SceneNavigation?.Stack ?? [];
        foreach (var news in secondsSeen.Keys.Except(stack).ToArray())
        {
            // A player who is quick may close what lies on top.
            if (secondsSeen.Remove(news, out var seconds) && seconds < SecondsToSee && news != top) throw new TestFailure($"Nobody has seen the {news.GetType().Name}.");
        }

        foreach (var news in stack.Where(screen => screen is ShopRewardsScreen or ShopErrorPopup)) secondsSeen.TryAdd(news, 0);
        top = adManager.IsShowingAd ? null : stack.LastOrDefault();
        if (top != null && secondsSeen.ContainsKey(top)) secondsSeen[top] += delta;
    }
}
