/*
 * Lets LiveOpsPopupComponent find whatever closes it, layout element or not.
 */
namespace Halvark.LiveOpsClient;

interface ICreativeClose
{
    event Action? Closed;
}
