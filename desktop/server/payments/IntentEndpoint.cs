namespace Desktop;

/// <summary>The same without a token of the catalogue's.</summary>
sealed class IntentEndpoint : IEndpoint
{
    public string Path => "/api/v4/payments/intent";

    public ServerAnswer Answer(ServerRequest request) => Payments.OpenIntent(request);
}
