namespace Engine;

/// <summary>A value handed to a constructor or an Inject method from outside. A null of unknown type has none.</summary>
readonly record struct Argument(Type? Type, object? Value)
{
    /// <summary>A value whose declared type counts when it is null.</summary>
    public static Argument Typed<T>(T value) => new(value?.GetType() ?? typeof(T), value);

    public static Argument[] Of(object?[]? values) => [.. (values ?? [null]).Select(v => new Argument(v?.GetType(), v))];

    public bool Fits(Type parameter) => Type != null && parameter.IsAssignableFrom(Type);
}
