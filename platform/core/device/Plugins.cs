using Engine;

namespace Halvark;

/// <summary>
/// What only the system knows or can do, by the name of the plugin class that answers. The program registers
/// the classes that its system has.
/// </summary>
public sealed class Plugins
{
    readonly App app = App.Current;
    readonly Dictionary<string, Plugin> plugins = [];
    readonly Dictionary<(string Receiver, string Method), Action<string>> receivers = [];

    public static Plugins Registered => App.Share<Plugins>();

    public Plugin this[string className]
    {
        set
        {
            if (plugins.TryGetValue(className, out var known) && known.Count > 0) Log.Exception(new ArgumentException($"{className} is registered twice.", nameof(className)));
            value.Name = className;
            plugins[className] = value;
        }
    }

    public static void Call(string className, string method, params object?[] arguments) =>
        Registered.Find(className).Call(method, arguments);

    public static T? Call<T>(string className, string method, params object?[] arguments) =>
        Registered.Find(className).Call<T>(method, arguments);

    /// <summary>For answers that take their time.</summary>
    public static Task<T?> Ask<T>(string className, string method, params object?[] arguments) =>
        Registered.Find(className).Ask<T>(method, arguments);

    /// <summary>An object of the class; null when this system has none.</summary>
    public static Plugin? Create(string className, params object?[] arguments) =>
        Registered.Find(className).Call<Plugin>(Plugin.New, arguments);

    /// <summary>Hears the messages that plugins send to a name of the game's, in place of who heard them before.</summary>
    public static void Listen(string receiver, string method, Action<string> hear) => Registered.receivers[(receiver, method)] = hear;

    /// <summary>A message of a plugin to the game. It may come from any thread and is heard on the main one.</summary>
    public void Send(string receiver, string method, string text = "") => app.Post(() =>
    {
        if (receivers.TryGetValue((receiver, method), out var hear)) hear(text);
        else Log.Warning($"Nobody hears {receiver}.{method}.");
    });

    Plugin Find(string className)
    {
        if (!plugins.TryGetValue(className, out var plugin)) this[className] = plugin = [];
        return plugin;
    }
}
