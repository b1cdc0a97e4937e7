using System.Reflection;

namespace Tiles.Tests;

/// <summary>Stands in for an interface that a test needs little of: it does nothing and answers with defaults.</summary>
public class Fake : DispatchProxy
{
    Dictionary<string, object?> answers = [];

    /// <param name="answers">What methods answer, by their names.</param>
    public static T Of<T>(params (string Method, object? Answer)[] answers) where T : class
    {
        var fake = Create<T, Fake>();
        ((Fake)(object)fake).answers = answers.ToDictionary(answer => answer.Method, answer => answer.Answer);
        return fake;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments) => method!.ReturnType switch
    {
        _ when answers.TryGetValue(method.Name, out var answer) => answer,
        var type when type == typeof(string) => "",
        var type when type == typeof(Task) => Task.CompletedTask,
        { IsValueType: true } type when type != typeof(void) => Activator.CreateInstance(type),
        _ => null,
    };
}
