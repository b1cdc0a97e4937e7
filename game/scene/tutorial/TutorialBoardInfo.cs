namespace Tiles;

/// <summary>The tiles of a guided game.</summary>
/// <param name="TilesToBePlacedInHand">Three of different icons; they lie in the hand from the start.</param>
/// <param name="TilesToBeHighlighted">Three that can be tapped one after the other and complete a set.</param>
public sealed record TutorialBoardInfo(IReadOnlyList<Tile> TilesToBePlacedInHand, IReadOnlyList<Tile> TilesToBeHighlighted);
