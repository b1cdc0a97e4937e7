using Engine;

namespace Tiles;

/// <summary>Tells that the daily challenge has been unlocked, or that a new scrapbook has begun.</summary>
public sealed class NewDailyChallengeMessageScreen : BaseDailyChallengeInvitation<NewDailyChallengeMessageIntent>
{
    public static readonly Template<NewDailyChallengeMessageScreen> Template = new(screen => screen.Build(screen.Description = new()));

    public LocalisedLabel? Description { get; set; }

    /// <summary>
    /// Out of the bundle of a scrapbook, where it is written as {"type": "NewDailyChallengeMessageScreen", "description": "the label's object"}.
    /// Its buttons call "Close" and "CloseToDc".
    /// </summary>
    public static NewDailyChallengeMessageScreen Read(DataReader reader)
    {
        var screen = new NewDailyChallengeMessageScreen { Description = reader.Part<LocalisedLabel>("description"), Transparent = true };
        reader.Offer("Close", screen.Close);
        reader.Offer("CloseToDc", screen.CloseToDc);
        return screen;
    }

    protected override string ScreenName => Intent.ScreenName;

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        if (Description != null) Description.Term = Intent.DescriptionKey;
    }
}
