using Engine;
using Halvark.Corvel.Parlo.Maps.GridObjects;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;

/// <summary>Has a colour that is seen from the next tick on. A group shares it with its contents.</summary>
public sealed class Tintable : MapObjectBehaviour
{
    Color? previousColor;

    public Color Color { get; set; } = Color.White;

    public void SetColor(Color color)
    {
        Color = color;
        if (MapObject is not IGroup group) return;
        foreach (var content in group.Contents)
            if (content.Is<Tintable>(out var tintable)) tintable.SetColor(color);
    }

    public override void Tick(float deltaTime)
    {
        if (Color == previousColor) return;
        (MapObject as IRenderable)?.SetColor(Color);
        previousColor = Color;
    }
}
