namespace Halvark.LiveOpsClient;

/// <summary>Asks for the player's piggy bank.</summary>
sealed class PiggyBankRequestHandler(EngineHttpClient client, LiveOpsRequestCreator requestCreator, RequestToken initialisation)
    : BaseRequestHandler(RequestOrder.Waiting, initialisation)
{
    /// <summary>Null when the last request brought none.</summary>
    public PiggyBankModel? PiggyBank { get; private set; }

    protected override async Task HandleAsync()
    {
        var response = await client.SendAsync<PiggyBankResponse, ErrorResponse>("/api/v1/piggy_banks/current", HttpMethod.Post, requestCreator.Create());
        PiggyBank = response.IsSuccessful ? response.Data!.PiggyBank : null;
    }
}
