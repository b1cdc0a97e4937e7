using Engine;

namespace Halvark.UI;

/// <summary>Knows the templates of screens by their class.</summary>
public interface IUIScreenPrefabProvider
{
    ITemplate<TScreen>? GetPrefabFor<TScreen>() where TScreen : UIScreenWithoutIntent;
}
