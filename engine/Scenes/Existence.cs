/*
 * Tests for null and IsDestroyed in one step, since a reference to a destroyed object does not
 * become null by itself; OrNull makes it fit for ?. and ??.
 */
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A destroyed object counts as none.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? o) => o is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };

    public static SceneObject? OrNull(this SceneObject? o) => o.Exists() ? o : null;

    public static T? OrNull<T>(this T? component) where T : Component => component.Exists() ? component : null;
}
