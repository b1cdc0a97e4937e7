using System.Reflection;

namespace Tiles.Tests;

/// <summary>Stands in for an interface that a test needs little of: it does nothing and answers with defaults.</summary>
public class Fake : DispatchProxy
{
    object[] answers = [];

    /// <param name="answers">What to answer where the type fits.</param>
    public static T Of<T>(params object[] answers) where T : class
    {
        var fake = Create<T, Fake>();
        ((Fake)(object)fake).answers = answers;
        return fake;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments) => method!.ReturnType switch
    {
        var type when Array.Find(answers, type.IsInstanceOfType) is { } answer => answer,
        var type when type == typeof(string) => "",
        var type when type == typeof(Task) => Task.CompletedTask,
        { IsGenericType: true } type when type.GetGenericTypeDefinition() == typeof(Task<>) => Ended(type.GetGenericArguments()[0]),
        { IsValueType: true } type when type != typeof(void) => Activator.CreateInstance(type),
        _ => null,
    };

    static object Ended(Type result) =>
        typeof(Task).GetMethod(nameof(Task.FromResult))!.MakeGenericMethod(result).Invoke(null, [result.IsValueType ? Activator.CreateInstance(result) : null])!;
}
