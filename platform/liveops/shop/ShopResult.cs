namespace Halvark.LiveOpsClient;

/// <param name="Shop">After a failed request an older catalogue, if there is one.</param>
/// <param name="RequestWasSuccessful">The server has just sent it.</param>
public readonly record struct ShopResult(Shop? Shop, bool RequestWasSuccessful);
