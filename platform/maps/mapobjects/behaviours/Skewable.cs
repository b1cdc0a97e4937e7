using System.Numerics;
using Halvark.Corvel.Parlo.Maps.GridObjects;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;

/// <summary>Leans its sprite, if that has a shader for it. A group leans with its contents.</summary>
public sealed class Skewable : MapObjectBehaviour
{
    SkewData previousSkew;

    public SkewData SkewData { get; set; }

    public void Skew(Vector2 value, Vector2 offset)
    {
        SkewData = new(value, offset);
        if (MapObject is not IGroup group) return;
        foreach (var content in group.Contents)
            if (content.Is<Skewable>(out var skewable)) skewable.Skew(value, offset);
    }

    public override void Tick(float deltaTime)
    {
        if (SkewData == previousSkew) return;
        (MapObject as MapObjectSprite)?.SetSkew(SkewData);
        previousSkew = SkewData;
    }
}
