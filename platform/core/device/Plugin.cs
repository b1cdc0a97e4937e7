namespace Halvark;

/// <summary>A plugin class: what it answers, by method name. Answers that take their time are tasks.</summary>
public sealed class Plugin : Dictionary<string, Func<object?[], object?>>;
