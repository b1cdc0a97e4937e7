using Engine;

namespace Halvark;

/// <summary>
/// What only the system knows or can do, by the name of the plugin class that answers. The program registers
/// the classes that its system has; a missing one answers nothing and is logged once.
/// </summary>
public sealed class Plugins
{
    readonly Dictionary<string, Plugin> plugins = [];
    readonly HashSet<string> missing = [];

    public static Plugins Registered => App.Share<Plugins>();

    public Plugin this[string className]
    {
        set => plugins[className] = value;
    }

    public static void Call(string className, string method, params object?[] arguments) =>
        Registered.Find(className, method)?.Invoke(arguments);

    public static T? Call<T>(string className, string method, params object?[] arguments) =>
        Registered.Find(className, method)?.Invoke(arguments) is T answer ? answer : default;

    /// <summary>For answers that take their time: a task of the answer, or null at once when the class is missing.</summary>
    public static async Task<T?> Ask<T>(string className, string method, params object?[] arguments) =>
        Registered.Find(className, method)?.Invoke(arguments) is Task<T> answer ? await answer : default;

    Func<object?[], object?>? Find(string className, string method)
    {
        if (plugins.TryGetValue(className, out var plugin) && plugin.TryGetValue(method, out var act)) return act;
        if (missing.Add($"{className}.{method}")) Log.Info($"This system has no {className}.{method}.");
        return null;
    }
}
