using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Which frame hooks a class overrides, and whether it has a part in what is seen: only those are called and looked at.</summary>
sealed record ComponentHooks(bool Started, bool Frame, bool LateFrame, bool IsSeen)
{
    static readonly ConcurrentDictionary<Type, ComponentHooks> Known = new();

    public bool Any => Started || Frame || LateFrame;

    public static ComponentHooks Of(Type type) => Known.GetOrAdd(type, static type =>
        new(Overrides(type, "OnStarted"), Overrides(type, "OnFrame"), Overrides(type, "OnLateFrame"), DrawOrder.Knows(type)));

    static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}
