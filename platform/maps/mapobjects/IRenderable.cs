/*
 * Lets callers colour a thing without knowing what draws it.
 */
using Engine;

namespace Halvark.Corvel.Parlo.Maps.MapObjects;

public interface IRenderable
{
    void SetColor(Color color);
}
