namespace Engine;

static class TypeNames
{
    /// <summary>The name as it stands in code, without namespaces: "Game.Factory", "IFactory&lt;Level, Game&gt;".</summary>
    public static string Readable(this Type type)
    {
        if (type.IsArray) return type.GetElementType()!.Readable() + "[]";
        var name = type.Name.Split('`')[0];
        if (type.IsNested && !type.IsGenericParameter) name = $"{type.DeclaringType!.Name.Split('`')[0]}.{name}";
        return type.IsGenericType ? $"{name}<{string.Join(", ", type.GetGenericArguments().Select(Readable))}>" : name;
    }
}
