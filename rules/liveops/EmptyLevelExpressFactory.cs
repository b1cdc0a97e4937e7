using Engine;

namespace Tiles;

/// <summary>For games outside of any event.</summary>
public sealed class EmptyLevelExpressFactory : IFactory<LevelExpress>
{
    public LevelExpress Create() => new(new());
}
