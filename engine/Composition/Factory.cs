namespace Engine;

/// <summary>
/// Base of the factories a container connects itself to: "class Factory : Factory&lt;Level, Board&gt;". A product is made by
/// the class the binding names with MadeBy, else the container constructs it from the arguments and its services.
/// </summary>
public abstract class Factory
{
    Container? container;
    Type? makerType;
    object? maker;

    private protected Factory() { }

    /// <summary>The IFactory interface that a factory class stands for.</summary>
    internal static Type Signature(Type factory) =>
        factory.GetInterfaces().FirstOrDefault(i => i.IsGenericType && i.Name.StartsWith("IFactory`", StringComparison.Ordinal))
        ?? throw new CompositionException($"{factory.Readable()} is no factory");

    internal void Connect(Container container, Type? makerType) => (this.container, this.makerType) = (container, makerType);

    /// <summary>Made at the first use, so that a factory may stand in a circle of services.</summary>
    private protected object? Maker => makerType == null ? null : maker ??= Connected.Make(makerType, []);

    private protected T Construct<T>(params Argument[] arguments) => (T)Connected.Make(typeof(T), arguments)!;

    Container Connected => container ?? throw new InvalidOperationException($"{GetType().Readable()} was not made by a container");
}

public abstract class Factory<T> : Factory, IFactory<T>
{
    public T Create() => Maker is IFactory<T> maker ? maker.Create() : Construct<T>();
}

public abstract class Factory<T1, T> : Factory, IFactory<T1, T>
{
    public T Create(T1 first) => Maker is IFactory<T1, T> maker ? maker.Create(first) : Construct<T>(Argument.Typed(first));
}

public abstract class Factory<T1, T2, T> : Factory, IFactory<T1, T2, T>
{
    public T Create(T1 first, T2 second) => Maker is IFactory<T1, T2, T> maker
        ? maker.Create(first, second)
        : Construct<T>(Argument.Typed(first), Argument.Typed(second));
}

public abstract class Factory<T1, T2, T3, T> : Factory, IFactory<T1, T2, T3, T>
{
    public T Create(T1 first, T2 second, T3 third) => Maker is IFactory<T1, T2, T3, T> maker
        ? maker.Create(first, second, third)
        : Construct<T>(Argument.Typed(first), Argument.Typed(second), Argument.Typed(third));
}

public abstract class Factory<T1, T2, T3, T4, T> : Factory, IFactory<T1, T2, T3, T4, T>
{
    public T Create(T1 first, T2 second, T3 third, T4 fourth) => Maker is IFactory<T1, T2, T3, T4, T> maker
        ? maker.Create(first, second, third, fourth)
        : Construct<T>(Argument.Typed(first), Argument.Typed(second), Argument.Typed(third), Argument.Typed(fourth));
}
