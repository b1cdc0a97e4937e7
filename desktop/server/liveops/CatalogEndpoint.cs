namespace Desktop;

/// <summary>Sends the catalogue of the shop.</summary>
sealed class CatalogEndpoint : IEndpoint
{
    public string Path => "/api/v1/catalog";

    public ServerAnswer Answer(ServerRequest request) => ServerAnswer.Json(new() { ["catalog"] = Catalogue.Of(request.Server, DateTime.UtcNow) });
}
