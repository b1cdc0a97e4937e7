using System.Reflection;

namespace Tiles.Tests;

/// <summary>Stands in for an interface that a test needs nothing of: it does nothing and answers with defaults.</summary>
public class Fake : DispatchProxy
{
    public static T Of<T>() where T : class => Create<T, Fake>();

    protected override object? Invoke(MethodInfo? method, object?[]? arguments) => method!.ReturnType switch
    {
        var type when type == typeof(string) => "",
        { IsValueType: true } type when type != typeof(void) => Activator.CreateInstance(type),
        _ => null,
    };
}
