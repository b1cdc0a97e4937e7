/*
 * Puts the current round's id into an event's payload, creating one if needed; outside a round the
 * event passes unchanged.
 */
namespace Halvark;

sealed class GameRoundIdEventProcessor : IAnalyticsEventProcessor
{
    public Event ProcessEvent(Event e)
    {
        if (GameRound.IdFor(e.Name) is not { } id) return e;
        var payload = e.Payload ?? [];
        payload["game_round_id"] = id;
        return e with { Payload = payload };
    }
}
