using Newtonsoft.Json;

namespace Desktop;

/// <summary>What the store on this machine writes for a payment, and the server reads.</summary>
sealed record Receipt(string ProductId, string TransactionId)
{
    [JsonIgnore]
    public string Text => JsonConvert.SerializeObject(this);

    /// <summary>Null for anything else.</summary>
    public static Receipt? Read(string? text)
    {
        try
        {
            return JsonConvert.DeserializeObject<Receipt>(text ?? "") is { ProductId: not null, TransactionId.Length: > 0 } receipt ? receipt : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
