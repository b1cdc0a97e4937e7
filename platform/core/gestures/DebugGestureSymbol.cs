/*
 * Pairs a name with the directions to draw, in order.
 */
namespace Halvark;

public sealed record DebugGestureSymbol(string Name, params IReadOnlyList<GestureDirection> Gestures);
