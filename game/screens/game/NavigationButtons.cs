using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The buttons that lead from screen to screen. Their blocks switch them off.</summary>
public sealed class NavigationButtons : Component
{
    readonly List<Action> leave = [];
    [Service] readonly Blocks blocks = null!;

    public required IReadOnlyDictionary<NavigationButtonType, HalvarkButton> Buttons { get; init; }

    public void SubscribeClick(NavigationButtonType type, Action click)
    {
        if (Find(type) is { } button) button.Clicked += click;
    }

    public void UnsubscribeClick(NavigationButtonType type, Action click)
    {
        if (Find(type) is { } button) button.Clicked -= click;
    }

    protected override void OnStarted()
    {
        foreach (var (type, button) in Buttons)
            Follow(blocks.NavigationButtonBlocks.GetNavigationButtonBlock(type)!, isBlocked => button.Interactable = !isBlocked);

        var group = Object.GetOrAdd<UiGroup>();
        Follow(blocks.NavigationButtonBlocks.AllNavigationButtonsBlock, isBlocked => group.Interactable = !isBlocked);
    }

    protected override void OnDestroyed()
    {
        foreach (var act in leave) act();
    }

    void Follow(CommonBlock block, Action<bool> set)
    {
        set(block.IsBlocked);
        block.BlockedStatusUpdated += set;
        leave.Add(() => block.BlockedStatusUpdated -= set);
    }

    HalvarkButton? Find(NavigationButtonType type)
    {
        if (Buttons.TryGetValue(type, out var button)) return button;
        Log.Warning($"No navigation button of type {(int)type}");
        return null;
    }
}
