/*
 * Carries the type and model of a game to GameSceneInitializer, which hands both to GameProcess.
 */
namespace Tiles;

public sealed record GameSceneActivationContextData(string GameType, GameModelData GameModelData);
