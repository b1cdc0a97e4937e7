/*
 * Opens purchases and hands out what they contain. OpenIntent finds the product, marks its store
 * id as being bought and keeps the item as it was shown. VerifyEndpoint later passes that item to
 * Grant and takes the mark away; RevokeEndpoint takes away the mark alone.
 */
using Halvark;
using Halvark.LiveOpsClient;
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>What the endpoints for purchases share.</summary>
static class Payments
{
    const long UnknownProduct = 4101;
    const long DuplicateIntent = 4103;

    public static ServerAnswer OpenIntent(ServerRequest request)
    {
        var storeId = (string?)request.Body["store_product_id"] ?? "";
        // The store's id and the product's own id must belong to the same item; a known store id
        // alone is not enough.
        if (Find(request.Server, storeId, (string?)request.Body["intent_jwt"]) is not { } item || item.ProductId != (string?)request.Body["product_id"])
            throw new Refusal(UnknownProduct, "There is no such product.");
        // Add is false while an earlier intent is open. Refusing here leaves the offer kept for
        // that one as it was.
        if (!request.Account.Intents.Add(storeId)) throw new Refusal(DuplicateIntent, "Duplicate intent");
        request.Account.Offers[storeId] = item;
        request.Server.Accounts.Save();
        return ServerAnswer.Json([]);
    }

    /// <summary>The product that is sold under this id of the store's, in the catalogue or in a popup.</summary>
    public static ShopItem? Find(LoopbackServer server, string storeProductId, string? intent = null) =>
        new[] { Catalogue.ShownWith(server, intent), Campaigns.Load(server, DateTimeOffset.UtcNow) }
            .SelectMany(all => all.SelectTokens("$..[?(@.product_type)]"))
            .Select(item => item.ToObject<ShopItem>()!)
            .FirstOrDefault(item => item.CurrentPrice?.StoreProductId == storeProductId);

    /// <summary>
    /// Makes one grant for each content of the item, all with the same sale details, which are null
    /// unless the sale type is MoreValue.
    /// </summary>
    public static List<UserReward> Grant(Accounts accounts, Account account, ShopItem item)
    {
        var sale = item.SaleType != SaleType.MoreValue ? null
            : new Dictionary<string, object?> { ["percents"] = item.Sale!.Percents, ["items_rounding_type"] = JToken.FromObject(item.Sale.RoundingType) };
        return [.. item.ItemProduct!.ItemContent.Select(content => accounts.Grant(
            account, new() { RewardType = content.ItemType, Quantity = content.Quantity }, "purchase", sale))];
    }
}
