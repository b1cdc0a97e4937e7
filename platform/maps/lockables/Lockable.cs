using Engine;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;

namespace Halvark.Corvel.Parlo.Maps.Lockables;

/// <summary>Shows in its colour whether it is locked; for that it needs to be <see cref="Tintable"/>.</summary>
public sealed class Lockable : MapObjectBehaviour
{
    public LockData LockData { get; init; } = new();

    public void Lock() => SetColor(LockData.LockedColor);

    public void Unlock() => SetColor(LockData.DefaultColor);

    void SetColor(Color color)
    {
        if (MapObject.Is<Tintable>(out var tintable)) tintable.SetColor(color);
    }
}
