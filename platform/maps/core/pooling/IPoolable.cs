/*
 * Carries the flag by which Pool tells lent objects from free ones.
 */
namespace Halvark.Corvel.Parlo.Core.Pooling;

public interface IPoolable
{
    bool IsRemovedFromPool { get; set; }
}
