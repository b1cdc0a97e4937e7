/*
 * Hands a finished game's result, recorded state and flow to FinishGame.
 */
namespace Tiles;

public sealed record GameFinishData(GameCompletionResult Result, GameStateData GameStateData, string GameTypeFlow);
