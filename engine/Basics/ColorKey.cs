/*
 * One colour at its place in a Gradient, which needs keys sorted by Time.
 */
namespace Engine;

public readonly record struct ColorKey(float Time, Color Color);
