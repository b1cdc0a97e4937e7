using Engine;

namespace Tiles;

/// <summary>Switches all that leads to other screens off while the player may go nowhere.</summary>
public sealed class NavigationGroup : Component
{
    readonly UiGroup group = new();
    [Service] readonly Blocks blocks = null!;

    CommonBlock Block => blocks.NavigationButtonBlocks.AllNavigationButtonsBlock;

    protected override void OnStarted()
    {
        Object.Add(group);
        Block.BlockedStatusUpdated += SetBlocked;
        SetBlocked(Block.IsBlocked);
    }

    protected override void OnDestroyed()
    {
        if (blocks != null) Block.BlockedStatusUpdated -= SetBlocked;
    }

    void SetBlocked(bool isBlocked) => group.Interactable = !isBlocked;
}
