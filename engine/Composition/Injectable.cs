/*
 * Reads by reflection what a type needs to be given, and keeps the result per type, so that the
 * search is not repeated for later objects. Of is the way in. The constructor walks from the type
 * up to its bases and puts what it finds in front, so fields and methods of a base come before
 * those of the derived class.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What a class asks of a container: through its one public constructor, its <see cref="ServiceAttribute"/> fields and its public methods named Inject.</summary>
sealed class Injectable
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
    const BindingFlags Fields = Declared | BindingFlags.NonPublic;

    static readonly ConcurrentDictionary<Type, Injectable> Known = [];

    Injectable(Type type)
    {
        // Stays null for an abstract type and for one with no or several public constructors;
        // ConstructorNeeds is then empty.
        if (!type.IsAbstract && type.GetConstructors() is [var only]) Constructor = only;
        ConstructorNeeds = Constructor?.GetParameters() ?? [];

        var services = new List<(FieldInfo, bool)>();
        var methods = new List<(MethodInfo, ParameterInfo[])>();
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            // DeclaredOnly keeps inherited members from being found again at a lower level, and
            // finds private fields of a base at its own.
            services.InsertRange(0,
                from field in level.GetFields(Fields)
                let service = field.GetCustomAttribute<ServiceAttribute>()
                where service != null
                select (field, service.IsOptional));
            // Calling the overridden method reaches the override.
            var declared = level.GetMember("Inject", MemberTypes.Method, Declared).Cast<MethodInfo>()
                .Where(m => m.GetBaseDefinition() == m);
            methods.InsertRange(0, declared.Select(m => (m, m.GetParameters())));
        }
        Services = [.. services];
        Methods = [.. methods];
    }

    public ConstructorInfo? Constructor { get; }

    public ParameterInfo[] ConstructorNeeds { get; }

    public (FieldInfo Field, bool IsOptional)[] Services { get; }

    public (MethodInfo Method, ParameterInfo[] Needs)[] Methods { get; }

    public static Injectable Of(Type type) => Known.GetOrAdd(type, t => new Injectable(t));
}
