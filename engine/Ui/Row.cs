/*
 * A sealed LayoutGroup that adds no members of its own.
 */
namespace Engine;

public sealed class Row : LayoutGroup;
