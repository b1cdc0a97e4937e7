namespace Engine;

/// <summary>How a container comes by one service, and who gets it.</summary>
public sealed class Binding
{
    readonly Container owner;
    Argument[] extra = [];
    Type[]? onlyInto, notInto;
    Action<Container>? inside;
    bool isKept, isBeingMade;

    internal Binding(Container owner, Type type)
    {
        this.owner = owner;
        Type = type;
        Contracts = [type];
    }

    internal static Binding Of(Container owner, Type contract, object? value) =>
        new(owner, contract) { Kept = value, isKept = true, IsInstance = true };

    internal Type Type { get; }
    internal Type[] Contracts { get; private set; }
    internal Type? Maker { get; private set; }
    internal Container? Inner { get; private set; }
    internal object? Kept { get; private set; }
    internal bool IsInstance { get; private init; }
    internal bool IsEager { get; private set; }
    internal bool IsConditional => onlyInto != null || notInto != null;

    /// <summary>
    /// What the service answers to, in place of its own class. Only what is named here counts: a class that can be
    /// initialised, ticked or disposed is so only when bound as it.
    /// </summary>
    public Binding As<A>() => As([typeof(A)]);
    public Binding As<A, B>() => As([typeof(A), typeof(B)]);
    public Binding As<A, B, C>() => As([typeof(A), typeof(B), typeof(C)]);
    public Binding As<A, B, C, D>() => As([typeof(A), typeof(B), typeof(C), typeof(D)]);

    /// <summary>Arguments for the constructor and the Inject methods, matched by type, then by order.</summary>
    public Binding With(params object?[] arguments)
    {
        extra = Argument.Of(arguments);
        return this;
    }

    /// <summary>Made when the container is composed, not when first asked for.</summary>
    public Binding Eager()
    {
        IsEager = true;
        return this;
    }

    /// <summary>The instance gets its own services when the container is composed.</summary>
    public Binding Injected()
    {
        if (Kept != null) owner.QueueForInjection(Kept);
        return this;
    }

    /// <summary>Only for requesters of this class or interface.</summary>
    public Binding OnlyInto<A>() => OnlyInto([typeof(A)]);
    public Binding OnlyInto<A, B>() => OnlyInto([typeof(A), typeof(B)]);

    /// <summary>For all requesters but those of this class or interface.</summary>
    public Binding NotInto<A>()
    {
        notInto = [typeof(A)];
        return this;
    }

    /// <summary>
    /// Takes the service out of a container of its own, which sees this one as its parent.
    /// The services in there start, tick and end together with the outer ones.
    /// </summary>
    public Binding From(Action<Container> install)
    {
        inside = install;
        return this;
    }

    /// <summary>For a factory: the class that makes its products.</summary>
    public Binding MadeBy<TMaker>()
    {
        if (!typeof(TMaker).IsAssignableTo(Factory.Signature(Type)))
            throw new CompositionException($"{typeof(TMaker).Readable()} is no {Factory.Signature(Type).Readable()}");
        Maker = typeof(TMaker);
        return this;
    }

    internal bool Answers(Type contract) => Array.IndexOf(Contracts, contract) >= 0;

    internal bool Fits(Type? into) =>
        (onlyInto == null || onlyInto.Any(t => t.IsAssignableFrom(into)))
        && (notInto == null || !notInto.Any(t => t.IsAssignableFrom(into)));

    internal object? Get()
    {
        if (isKept) return Kept;
        if (isBeingMade) return owner.Fail($"{Type.Readable()} needs itself");
        isBeingMade = true;
        try
        {
            return Make();
        }
        finally
        {
            isBeingMade = false;
        }
    }

    internal void Keep(object? made, Container? inner = null)
    {
        (Kept, Inner) = (made, inner);
        isKept = true;
    }

    object? Make()
    {
        if (inside != null) return owner.MakeInside(this, inside);
        var made = owner.Make(Type, extra, this);
        if (Answers(typeof(IDisposable)) && made is IDisposable disposable) owner.Own(disposable);
        return made;
    }

    Binding As(Type[] contracts)
    {
        var type = Kept?.GetType() ?? Type;
        foreach (var contract in contracts)
            if (!contract.IsAssignableFrom(type))
                throw new CompositionException($"{owner.Name}: {type.Readable()} is no {contract.Readable()}");
        Contracts = contracts;
        owner.ForgetIndex();
        return this;
    }

    Binding OnlyInto(Type[] requesters)
    {
        onlyInto = requesters;
        return this;
    }
}
