using System.Runtime.CompilerServices;

namespace Tiles.Tests;

static class HeadlessGameModel
{
    static readonly ConditionalWeakTable<HeadlessGame, GameModel> Models = [];

    extension(HeadlessGame game)
    {
        /// <summary>The game as the services around the rules see it.</summary>
        public GameModel GameModel => Models.GetValue(game, game =>
            new(new StopwatchesContainerMock()) { Data = new() { Level = game.Level }, Game = game.Game });
    }
}
