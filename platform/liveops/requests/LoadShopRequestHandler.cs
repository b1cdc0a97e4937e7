/*
 * Fetches the catalogue into the shared user. InvokeAsync of the base class waits for its turn and
 * for both tokens, then runs HandleAsync; after a failure the user keeps the former shop, and no
 * attributes are cleared.
 */
using Halvark.Logging;

namespace Halvark.LiveOpsClient;

/// <summary>Asks for the catalogue, once the triggers that may change it have been delivered.</summary>
sealed class LoadShopRequestHandler(
    EngineHttpClient client, LiveOpsRequestCreator requestCreator, LiveOpsUser user, LiveOpsLogs logs, RequestToken initialisation, RequestToken triggers)
    : BaseRequestHandler(RequestOrder.Waiting, initialisation, triggers)
{
    readonly ILogger logger = logs.For();

    /// <summary>
    /// False until a first success; a failed request throws nothing, so this is where it shows.
    /// </summary>
    public bool LastRequestWasSuccessful { get; private set; }

    protected override async Task HandleAsync()
    {
        logger.Info?.Log("Load shop");
        var request = requestCreator.Create();
        var response = await client.SendAsync<LiveOpsResponse, ErrorResponse>("/api/v1/catalog", HttpMethod.Post, request);
        LastRequestWasSuccessful = response.IsSuccessful;
        if (!response.IsSuccessful) return;
        user.Shop = response.Data!.Catalog;
        // Clears by what the request held, as the pending attributes may have changed during the
        // wait.
        user.ClearSentAttributes(request.Attributes);
    }
}
