/*
 * Tells how a validation ended; a dry run yields Success whatever it repaired.
 */
namespace Tiles;

public enum ResultType
{
    Success,
    Error,
}
