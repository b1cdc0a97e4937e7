/*
 * Tells what a parsed link asks for, with Unknown as default.
 */
namespace Tiles;

public enum LinkAction
{
    Unknown,
    OpenUrl,
}
