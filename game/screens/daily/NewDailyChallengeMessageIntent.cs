namespace Tiles;

/// <param name="DescriptionKey">The term of the news.</param>
/// <param name="ScreenName">For analytics.</param>
public sealed record NewDailyChallengeMessageIntent(string DescriptionKey, string ScreenName);
