/*
 * Turns a receipt into grants and reports those the account still holds. Purchases maps each
 * transaction to the ids of its grants, so a repeated receipt skips the granting and only looks
 * them up.
 */
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>Checks the store's receipt and grants what was paid for, once for each transaction.</summary>
sealed class VerifyEndpoint : IEndpoint
{
    const long InvalidReceipt = 4104;

    public string Path => "/api/v4/payments/verify";

    public ServerAnswer Answer(ServerRequest request)
    {
        var receipt = Receipt.Read((string?)request.Body["receipt"]) ?? throw new Refusal(InvalidReceipt, "The receipt is not valid.");
        var (account, accounts) = (request.Account, request.Server.Accounts);
        if (!account.Purchases.TryGetValue(receipt.TransactionId, out var ids))
        {
            // The item kept when the intent was opened comes first, since today's catalogue may
            // show another sale.
            var item = account.Offers.GetValueOrDefault(receipt.ProductId) ?? Payments.Find(request.Server, receipt.ProductId) ?? throw new Refusal(InvalidReceipt, "The product is not known.");
            ids = [.. Payments.Grant(accounts, account, item).Select(grant => grant.Id)];
            account.Purchases[receipt.TransactionId] = ids;
            account.Intents.Remove(receipt.ProductId);
            accounts.Save();
        }

        // A grant that has left the account since is not listed, so a repeated receipt can yield
        // an empty list.
        var unconsumed = account.Grants.Where(grant => ids.Contains(grant.Id));
        return ServerAnswer.Json(new() { ["items"] = JArray.FromObject(unconsumed), ["sandbox"] = true });
    }
}
