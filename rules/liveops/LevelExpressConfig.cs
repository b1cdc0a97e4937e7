/*
 * Carries one flag that is false unless an initializer sets it.
 */
namespace Tiles;

public sealed record LevelExpressConfig
{
    public bool IsActive { get; init; }
}
