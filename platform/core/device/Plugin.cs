namespace Halvark;

/// <summary>
/// A plugin class, or an object of one: what it does, by method name. Answers that take their time are tasks, and
/// listeners are handed over as delegates. A method that is missing answers nothing and is logged once.
/// </summary>
public sealed class Plugin : Dictionary<string, Func<object?[], object?>>
{
    /// <summary>The method of a class that makes its objects.</summary>
    public const string New = "new";

    readonly HashSet<string> missing = [];

    internal string Name { get; set; } = "plugin";

    public void Call(string method, params object?[] arguments) => Find(method)?.Invoke(arguments);

    public T? Call<T>(string method, params object?[] arguments) => Check<T>(method, Find(method)?.Invoke(arguments));

    /// <summary>For answers that take their time.</summary>
    public async Task<T?> Ask<T>(string method, params object?[] arguments) =>
        Check<Task<T>>(method, Find(method)?.Invoke(arguments)) is { } answer ? await answer : default;

    Func<object?[], object?>? Find(string method)
    {
        if (TryGetValue(method, out var act)) return act;
        if (missing.Add(method)) Engine.Log.Info($"This system has no {Name}.{method}.");
        return null;
    }

    T? Check<T>(string method, object? answer)
    {
        if (answer is Plugin made) made.Name = Name;
        return answer switch
        {
            null => default,
            T expected => expected,
            _ => throw new InvalidCastException($"{Name}.{method} answers with {answer.GetType()}, and {typeof(T)} is expected."),
        };
    }
}
