namespace Halvark;

/// <summary>What one purchase earned. One in the store's sandbox cost the player nothing.</summary>
public sealed record IapRevenueData(decimal Revenue, string CurrencyCode, string TransactionId, bool Sandbox);
