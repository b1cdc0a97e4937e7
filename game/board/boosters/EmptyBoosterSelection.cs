namespace Tiles;

/// <summary>Takes no boosters. The game has no popup to choose them yet.</summary>
public sealed class EmptyBoosterSelection : IBoosterSelection
{
    public Task<string[]?> SelectBoosters() => Task.FromResult<string[]?>(null);
}
