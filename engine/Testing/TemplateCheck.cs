using System.Reflection;

namespace Engine;

/// <summary>Finds what the compiler cannot see: parts of a tree that its template forgot to hand to the components.</summary>
public static class TemplateCheck
{
    const BindingFlags Declared = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Builds every template that stands in a static field.</summary>
    public static IReadOnlyList<string> FindForgotten(Assembly assembly)
    {
        var nullability = new NullabilityInfoContext();
        var forgotten =
            from type in assembly.GetTypes()
            where !type.ContainsGenericParameters
            from field in type.GetFields(Declared | BindingFlags.Static)
            where field.FieldType.IsAssignableTo(typeof(ITemplate<Component>))
            from component in ((ITemplate<Component>)field.GetValue(null)!).Sample.Object.Below<Component>(inactive: true)
            from part in PartsOf(component.GetType())
            where part.GetValue(component) == null && nullability.Create(part).ReadState == NullabilityState.NotNull
            select $"{type.Name}.{field.Name}: {component.GetType().Name}.{part.Name}";
        return [.. forgotten.Distinct()];
    }

    /// <summary>What others can set. Components find the rest themselves.</summary>
    static IEnumerable<PropertyInfo> PartsOf(Type component)
    {
        for (var type = component; type != typeof(Component); type = type.BaseType!)
        {
            foreach (var property in type.GetProperties(Declared | BindingFlags.Instance))
            {
                var isPart = property.PropertyType == typeof(SceneObject) || property.PropertyType.IsAssignableTo(typeof(Component));
                if (isPart && property is { GetMethod: not null, SetMethod.IsPrivate: false }) yield return property;
            }
        }
    }
}
