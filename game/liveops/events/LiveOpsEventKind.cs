using Engine;

namespace Tiles;

/// <summary>All in which the kinds of timed events differ, apart from their rules. Their texts lie under "events/" and the id.</summary>
public sealed record LiveOpsEventKind(string Id)
{
    /// <summary>For testers.</summary>
    public required string Name { get; init; }

    /// <summary>Adds its <see cref="LiveOpsEventFacade"/>.</summary>
    public required Action<Container, LiveOpsEventKind> Install { get; init; }

    public required Func<LiveOpsCompositeConfig, int> UnlockLevel { get; init; }

    /// <summary>What each of its goals has to say to the game.</summary>
    public required IReadOnlyList<string> GoalSettings { get; init; }

    /// <summary>Without a theme.</summary>
    public required LiveOpsEventLook Look { get; init; }

    /// <summary>What is heard when it collects something, by the name of its file.</summary>
    public required string Sound { get; init; }

    /// <summary>Whoever gives up a level is warned in the look of the theme.</summary>
    public required bool IsConfirmationThemed { get; init; }

    public required string IntroScreenName { get; init; }

    public required string ProgressionScreenName { get; init; }

    public required string ConfirmationScreenName { get; init; }

    /// <summary>How analytics call what it collects.</summary>
    public required string CollectedKey { get; init; }

    /// <summary>What its games tell analytics at their start, and later.</summary>
    public required (string Start, IReadOnlyList<string> Later) GameKeys { get; init; }

    public string ItemTransactionType => $"{Id}_reward";

    /// <summary>The term of its text for a place, such as "title".</summary>
    public string Term(string place) => $"events/{Id}/{place}";

    public string Text(string place) => App.Current.Language.Translate(Term(place)) ?? "";
}
