/*
 * Makes a screen from a template under the given parent.
 */
using Engine;

namespace Halvark.UI;

public interface IUIScreenFactory
{
    TScreen Create<TScreen>(ITemplate<TScreen> template, SceneObject parent) where TScreen : UIScreenWithoutIntent;
}
