/*
 * Keeps the current game for rule sets that listen to events, and leaves the choice of events to
 * the derived classes.
 */
namespace Tiles;

public abstract class LevelTypeGameRuleSetBase(GameEvents gameEvents, AppEvents appEvents) : ILevelTypeGameRuleSet
{
    protected GameEvents GameEvents { get; } = gameEvents;
    protected AppEvents AppEvents { get; } = appEvents;

    /// <summary>The game that the rules are registered on.</summary>
    protected IGame? Game { get; private set; }

    public void RegisterRuleSet(IGame game)
    {
        // Set before subscribing, so the handlers find the game from the first event on.
        Game = game;
        SubscribeToGameEvents();
    }

    public void UnregisterRuleSet()
    {
        // Runs while Game is still set; it must undo what SubscribeToGameEvents attached.
        UnsubscribeFromGameEvents();
        Game = null;
    }

    protected abstract void SubscribeToGameEvents();

    protected abstract void UnsubscribeFromGameEvents();
}
