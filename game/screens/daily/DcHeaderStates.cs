/*
 * Tells DcScreenTop whether the remaining time stands in its head.
 */
namespace Tiles;

public enum DcHeaderStates
{
    CurrentScrapbook = 0,
    PastScrapbook = 1,
}
