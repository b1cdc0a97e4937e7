/*
 * Lets Animators step things without knowing what they play.
 */
namespace Engine;

interface IAnimated
{
    void Step(float delta);
}
