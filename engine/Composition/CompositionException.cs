namespace Engine;

/// <summary>The bindings of a container do not fit together.</summary>
public sealed class CompositionException(string message) : Exception(message);
