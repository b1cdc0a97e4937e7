/*
 * A sealed layout group with no settings beyond those of LayoutGroup.
 */
namespace Engine;

public sealed class Column : LayoutGroup;
