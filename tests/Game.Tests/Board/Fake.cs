using System.Reflection;

namespace Tiles.Tests;

/// <summary>Stands in for an interface of which a test needs nothing but its events.</summary>
public class Fake : DispatchProxy
{
    readonly Dictionary<string, Delegate?> events = [];

    public static T Of<T>() where T : class => Create<T, Fake>();

    /// <summary>Raises an event of such a stand-in.</summary>
    public static void Raise(object fake, string eventName, params object?[] arguments) =>
        ((Fake)fake).events.GetValueOrDefault(eventName)?.DynamicInvoke(arguments);

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        var (name, result) = (method!.Name, method.ReturnType);
        if (name.StartsWith("add_", StringComparison.Ordinal))
            events[name[4..]] = Delegate.Combine(events.GetValueOrDefault(name[4..]), (Delegate?)arguments![0]);
        else if (name.StartsWith("remove_", StringComparison.Ordinal))
            events[name[7..]] = Delegate.Remove(events.GetValueOrDefault(name[7..]), (Delegate?)arguments![0]);
        if (result == typeof(string)) return "";
        return result.IsValueType && result != typeof(void) ? Activator.CreateInstance(result) : null;
    }
}
