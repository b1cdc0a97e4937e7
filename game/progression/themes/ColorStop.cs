/*
 * Pairs a colour with its offset along a ColorRamp.
 */
using Engine;

namespace Tiles;

public readonly record struct ColorStop(Color Color, float Offset);
