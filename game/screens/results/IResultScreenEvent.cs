using Engine;

namespace Tiles;

/// <summary>What a timed event shows on the result screen, and pays there.</summary>
public interface IResultScreenEvent
{
    /// <summary>The won game has brought it something.</summary>
    bool HasProgress { get; }

    /// <summary>Of the paper that it needs.</summary>
    float Height { get; }

    /// <summary>Adds its progress bar, and what the game has brought it or costs there, to the middle of a place that is 820 wide.</summary>
    void AddContent(SceneObject place);

    /// <summary>Fills the bar and gives what that earns, also for an event that is not shown. Completes when the player has it.</summary>
    Task GiveRewards();
}
