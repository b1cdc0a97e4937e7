/*
 * Names what the revive button can show; ReviveButtonView ties each value to its pictures and
 * texts.
 */
namespace Tiles;

public enum ReviveButtonStates
{
    NoIcons,
    AdLoading,
    NoAdNoInternet,
    AdReady,
    Coin,
}
