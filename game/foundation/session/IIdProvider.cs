/*
 * Supplies ids, such as those SessionHelper gives to sessions.
 */
namespace Tiles;

public interface IIdProvider
{
    string GetId();
}
