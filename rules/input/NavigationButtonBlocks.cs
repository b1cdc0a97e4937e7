/*
 * Keeps a separate block for each defined navigation button and one more for all of them, which
 * the lookup by button does not take into account.
 */
using Engine;

namespace Tiles;

public sealed class NavigationButtonBlocks
{
    readonly Dictionary<NavigationButtonType, CommonBlock> navigationButtonBlocks =
        Enum.GetValues<NavigationButtonType>().ToDictionary(type => type, _ => new CommonBlock());

    /// <summary>Guards all navigation buttons together.</summary>
    public CommonBlock AllNavigationButtonsBlock { get; } = new();

    /// <summary>
    /// Casting an undefined number does not throw; it ends as a logged miss and null.
    /// </summary>
    public CommonBlock? GetNavigationButtonBlock(int buttonType) => GetNavigationButtonBlock((NavigationButtonType)buttonType);

    public CommonBlock? GetNavigationButtonBlock(NavigationButtonType buttonType)
    {
        if (navigationButtonBlocks.TryGetValue(buttonType, out var block)) return block;
        Log.Error($"There is no navigation block for button {(int)buttonType}");
        return null;
    }
}
