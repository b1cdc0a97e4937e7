namespace Desktop;

/// <summary>The player wants to buy something of the live-ops catalogue or of an offer.</summary>
sealed class SignedIntentEndpoint : IEndpoint
{
    public string Path => "/api/v4/payments/signed_intent";

    public ServerAnswer Answer(ServerRequest request) => Payments.OpenIntent(request);
}
