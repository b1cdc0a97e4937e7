/*
 * Pushes the shop onto the current scene's navigation when the network is up and an offline popup
 * when it is not; only the first case returns true.
 */
using Halvark.UI;

namespace Tiles;

public sealed class TileShopDelegate(INetworkStateProvider networkStateProvider, NavigationContainer navigationContainer) : ITileShopDelegate
{
    public bool TryOpenShop()
    {
        // Without a scene not even the popup can be shown.
        if (navigationContainer.SceneNavigation is not { } navigation) return false;
        if (networkStateProvider.IsConnected)
        {
            navigation.Push<TileShopScreenLoader>();
            return true;
        }

        navigation.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent { ErrorScreenName = ShopErrorPopupIntent.UserOffline });
        return false;
    }
}
