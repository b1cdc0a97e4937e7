using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Knows the templates of themed screens.</summary>
public interface IUiScreenPrefabByIdProvider
{
    ITemplate<TScreen>? GetPrefabFor<TScreen>(string id) where TScreen : UIScreenWithoutIntent;
}
