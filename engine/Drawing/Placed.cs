namespace Engine;

/// <summary>A component at its place in the drawing order.</summary>
readonly record struct Placed(Component Component, DrawScope Scope);
