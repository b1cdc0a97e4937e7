namespace Halvark.UI;

/// <summary>The intent of screens that need no data.</summary>
public sealed class EmptyIntent;
