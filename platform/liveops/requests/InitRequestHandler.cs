using Engine;
using Halvark.Logging;
using Log = Engine.Log;

namespace Halvark.LiveOpsClient;

/// <summary>Makes the player known to the server. It is repeated until it succeeds; all other requests wait for it.</summary>
sealed class InitRequestHandler(EngineHttpClient client, LiveOpsRequestCreator requestCreator, LiveOpsUser user, LiveOpsLogs logs)
{
    readonly ILogger logger = logs.For();

    /// <summary>Free once the server knows the player.</summary>
    public RequestToken RequestToken { get; } = new(isFree: false);

    public async Task InvokeAsync()
    {
        // With another id after a kill it would be another player.
        await App.Current.Preferences.WhenSaved();
        logger.Info?.Log("Init");
        for (var attempt = 1; !await TrySend(); attempt++) await Wait.Seconds(attempt);
        RequestToken.SetFree();
    }

    async Task<bool> TrySend()
    {
        try
        {
            var request = requestCreator.Create();
            var response = await client.SendAsync<LiveOpsResponse, ErrorResponse>("/api/v1/init", HttpMethod.Post, request);
            if (!response.IsSuccessful) return false;
            user.Shop = response.Data!.Catalog;
            user.ClearSentAttributes(request.Attributes);
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return false;
        }
    }
}
