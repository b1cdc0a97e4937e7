using System.Numerics;
using Engine;

namespace Tiles;

public sealed class ChapterCompletedIntent
{
    /// <summary>The photo goes to the journal's button, not to its level.</summary>
    public bool MoveToJournal { get; init; }

    /// <summary>Where it goes, in the world.</summary>
    public Vector3 PhotoPosition { get; init; }

    public required Sprite PhotoSprite { get; init; }
}
