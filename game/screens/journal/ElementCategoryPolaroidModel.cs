using Engine;

namespace Tiles;

/// <summary>A category as the journal shows it. One without a name has still to come.</summary>
public sealed record ElementCategoryPolaroidModel
{
    public int Id { get; init; }

    /// <summary>The player has a photo of it.</summary>
    public bool Unlocked { get; init; }

    public bool TriggerUnlockAnimation { get; init; }

    /// <summary>The player has all photos of it.</summary>
    public bool Completed { get; init; }

    public bool TriggerCompleteAnimation { get; init; }

    public bool Unseen { get; init; }

    public int UnlockedPolaroids { get; init; }

    public int TotalPolaroids { get; init; }

    /// <summary>The level that opens it.</summary>
    public int? OpeningLevel { get; init; }

    public string CategoryNameKey { get; init; } = "";

    public Sprite? CategoryImage { get; init; }

    public Gradient GradientColor { get; init; } = new();
}
