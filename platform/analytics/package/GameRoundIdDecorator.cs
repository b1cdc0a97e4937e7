/*
 * Adds the round's id to the payload when GameRound has one.
 */
namespace Halvark;

sealed class GameRoundIdDecorator : IAnalyticsDecorator
{
    public void DecorateEvent(AnalyticsEvent e)
    {
        if (GameRound.IdFor(e.Name) is { } id) e.Payload["game_round_id"] = id;
    }
}
