/*
 * Picks where a partial fill starts: left, bottom, or clockwise from the top.
 */
namespace Engine;

public enum FillKind
{
    Horizontal,
    Vertical,
    Radial,
}
