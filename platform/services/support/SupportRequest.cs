namespace Halvark;

/// <summary>What a request tells beside the player's own words.</summary>
/// <param name="CustomFields">By the numbers that the desk has given them.</param>
public sealed record SupportRequest(UserCredentials Credentials, IReadOnlyDictionary<long, string> CustomFields);
