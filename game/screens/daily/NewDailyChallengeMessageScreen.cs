using Engine;

namespace Tiles;

/// <summary>Tells that the daily challenge has been unlocked, or that a new scrapbook has begun.</summary>
public sealed class NewDailyChallengeMessageScreen : BaseDailyChallengeInvitation<NewDailyChallengeMessageIntent>
{
    public static readonly Template<NewDailyChallengeMessageScreen> Template = new(screen => screen.Build(screen.Description = new()));

    public LocalisedLabel? Description { get; set; }

    protected override string ScreenName => Intent.ScreenName;

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        if (Description != null) Description.Term = Intent.DescriptionKey;
    }
}
