/*
 * Empties the user's trigger queue in batches: each pass sends the whole queue, releases what was
 * sent and raises CampaignsReceived. A call during a run is dropped, as the loop looks at the
 * queue again after each pass.
 */
using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Sends the queued triggers until the server has accepted them all, and hands on the campaigns that they start.</summary>
sealed class TriggerRequestHandler(
    EngineHttpClient client, LiveOpsRequestCreator requestCreator, LiveOpsUser user, RequestToken initialisation)
    : BaseRequestHandler(RequestOrder.Interruption, initialisation)
{
    public event Action<LiveOpsCampaignsResponse>? CampaignsReceived;

    protected override async Task HandleAsync()
    {
        while (user.TriggerQueue is { Count: > 0 } queue)
        {
            var request = requestCreator.Create();
            // A copy, whose length stays true if the queue grows meanwhile: with 3 sent and 2
            // added since, 3 are released.
            request.Triggers = [.. queue];
            var response = await client.SendAsync<LiveOpsCampaignsResponse, ErrorResponse>("/api/v1/campaigns", HttpMethod.Post, request);
            if (!response.IsSuccessful)
            {
                // Nothing has been released, so the next pass sends the same triggers again.
                await Wait.Seconds(1);
                continue;
            }

            user.ClearSentAttributes(request.Attributes);
            user.ReleaseTriggers(request.Triggers.Length);
            CampaignsReceived?.SafeInvoke(response.Data!);
        }
    }
}
