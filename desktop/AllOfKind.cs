namespace Desktop;

/// <summary>Finds the classes that stand each in a file of their own, so that no list needs to name them.</summary>
static class AllOfKind
{
    public static T[] Make<T>() => [.. typeof(T).Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(T)))
        .Select(type => (T)Activator.CreateInstance(type)!)];
}
