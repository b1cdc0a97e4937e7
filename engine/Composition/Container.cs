using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>
/// Makes services and hands them to each other. The project has one for the whole run, each scene a child of it.
/// What a container does not bind comes from its parent.
/// </summary>
public sealed class Container : IInitializable, ITickable, IDisposable
{
    static readonly List<Binding> None = [];

    readonly List<Binding> bindings = [];
    readonly Dictionary<Type, List<Binding>> byContract = [];
    readonly OrderedDictionary<object, Type> awaitingInjection = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<Type, object?> replacements = [];
    readonly List<ITickable> ticked = [];
    readonly List<IDisposable> owned = [];      // in the order of making
    readonly List<Type> making;                 // what is being made right now, outermost first; one list for a whole family
    readonly DryRun? dryRun;
    int indexed;
    bool isComposed, isRunning, isDisposed;

    /// <param name="name">Begins every error text.</param>
    /// <param name="parent">Answers what this container does not bind.</param>
    /// <param name="validating">Only <see cref="Validate"/> will be asked; nothing is ever made.</param>
    public Container(string name, Container? parent = null, bool validating = false)
    {
        Name = name;
        Parent = parent;
        making = parent?.making ?? [];
        dryRun = parent?.dryRun ?? (validating ? new DryRun() : null);
    }

    public string Name { get; }

    public Container? Parent { get; }

    /// <summary>True in a dry run, where an installer must not start anything real.</summary>
    [MemberNotNullWhen(true, nameof(dryRun))]
    public bool IsValidating => dryRun != null;

    /// <summary>One object for this binding, made when first asked for.</summary>
    public Binding Single<T>() where T : class => Single(typeof(T));

    public Binding Single(Type type) => Add(new Binding(this, type));

    /// <summary>An object that exists already. Null binds the contract to no object, which hides the parent's.</summary>
    public Binding Instance<T>(T? value) => Instance(typeof(T), value);

    public Binding Instance(Type contract, object? value) => Add(Binding.Of(this, contract, value));

    /// <summary>Puts an object in the place of every binding that answers to the contract, here and in the containers behind the bindings here.</summary>
    public Binding Replace<T>(T value) => Replace(typeof(T), value);

    Binding Replace(Type contract, object? value)
    {
        replacements[contract] = value;
        var replaced = bindings.FindAll(b => b.Answers(contract));
        var place = replaced.Count > 0 ? bindings.IndexOf(replaced[0]) : bindings.Count;
        bindings.RemoveAll(replaced.Contains);
        foreach (var instance in replaced.Select(b => b.Kept).OfType<object>())
            awaitingInjection.Remove(instance);
        ForgetIndex();
        var binding = Binding.Of(this, contract, value);
        bindings.Insert(place, binding);
        return binding;
    }

    public void Install(IInstaller installer) => installer.Install(this);

    public T Get<T>() => (T)Resolve(typeof(T), into: null)!;

    /// <summary>Fills the object's service fields, then calls its methods named Inject, the base class's first, with services and the extra arguments.</summary>
    public void Inject(object target, params object?[] extra) => Inject(target.GetType(), target, Engine.Argument.Of(extra));

    /// <summary>Injects the object at the end of <see cref="Compose"/>, once however often it is queued.</summary>
    public void QueueForInjection(object target)
    {
        if (isComposed)
            Inject(target);
        else
            awaitingInjection.TryAdd(target, target.GetType());
    }

    /// <summary>Makes the eager services, then injects what is queued.</summary>
    public void Compose()
    {
        for (var i = 0; i < bindings.Count; i++)
            if (bindings[i].IsEager) bindings[i].Get();
        for (var i = 0; i < awaitingInjection.Count; i++)
            Inject(awaitingInjection.GetAt(i).Value, awaitingInjection.GetAt(i).Key, []);
        awaitingInjection.Clear();
        isComposed = true;
    }

    /// <summary>Starts the services bound as <see cref="IInitializable"/>, in binding order, once all of them are made.</summary>
    public void Initialize()
    {
        if (isRunning) return;
        foreach (var binding in Bound(typeof(IInitializable)).Concat(Bound(typeof(ITickable))).ToList())
            binding.Get();
        isRunning = true;
        for (var i = 0; i < bindings.Count; i++)
        {
            var binding = bindings[i];
            if (binding.Inner != null) Start(binding.Inner);
            if (binding.Answers(typeof(IInitializable))) ((IInitializable?)binding.Get())?.Initialize();
            if (binding.Answers(typeof(ITickable)) && binding.Get() is ITickable tickable) ticked.Add(tickable);
        }
    }

    /// <summary>One frame of the services bound as <see cref="ITickable"/>. All get their turn before a failure is thrown.</summary>
    public void Tick()
    {
        List<Exception>? faults = null;
        for (var i = 0; i < ticked.Count; i++)
        {
            try { ticked[i].Tick(); }
            catch (Exception e) { (faults ??= []).Add(e); }
        }
        Throw(faults);
    }

    /// <summary>Ends the services bound as <see cref="IDisposable"/>, the last made first, then the instances so bound.</summary>
    public void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        List<Exception>? faults = null;
        var instances = bindings.Where(b => b.IsInstance && b.Answers(typeof(IDisposable))).Select(b => b.Kept).OfType<IDisposable>();
        foreach (var service in instances.Concat(owned).Reverse().ToList())
        {
            try { service.Dispose(); }
            catch (Exception e) { (faults ??= []).Add(e); }
        }
        Throw(faults);
    }

    /// <summary>Looks through all that would be made, without making it, and names each need that cannot be met.</summary>
    public IReadOnlyList<string> Validate()
    {
        if (!IsValidating) throw new InvalidOperationException($"{Name} was not made for validation");
        Rehearse();
        while (dryRun.Later.TryDequeue(out var look))
            look();
        var problems = dryRun.Problems.ToList();
        dryRun.Problems.Clear();
        return problems;
    }

    /// <summary>Every binding in the order of a real start, so that circles show as they would there.</summary>
    internal void Rehearse()
    {
        Compose();
        foreach (var binding in Bound(typeof(IInitializable)).Concat(bindings).ToList())
            binding.Get();
    }

    internal object? Make(Type type, Argument[] extra, Binding? keeper = null)
    {
        var plan = Injectable.Of(type);
        if (plan.Constructor == null)
            return Fail($"{type.Readable()} cannot be made, for it has not just one public constructor");

        var arguments = Arguments(plan.ConstructorNeeds, type, extra);
        // A new invoker each time: a kept one compiles itself at its second use, which costs more than it saves here.
        var made = IsValidating ? null : ConstructorInvoker.Create(plan.Constructor).Invoke(arguments.AsSpan());
        if (type.IsAssignableTo(typeof(Factory))) Connect((Factory?)made, type, keeper?.Maker);
        keeper?.Keep(made);     // before the injection, so that an Inject method may close a circle
        Inject(type, made, extra);
        return made;
    }

    /// <summary>Makes a container behind a binding and takes the binding's object out of it.</summary>
    internal object? MakeInside(Binding binding, Action<Container> install)
    {
        var inner = new Container($"{Name}/{binding.Type.Readable()}", this);
        try
        {
            install(inner);
            foreach (var (contract, value) in replacements)
                if (inner.Bound(contract).Count > 0) inner.Replace(contract, value);
            inner.Compose();
            var own = inner.Bound(binding.Type);
            var made = own.Count == 1 ? own[0].Get() : inner.Fail($"{own.Count} bindings of {binding.Type.Readable()}, not one");
            binding.Keep(made, inner);      // before the start, since who starts in there may ask for it
            owned.Add(inner);
            if (IsValidating)
                inner.Rehearse();
            else if (isRunning)
                Start(inner);
            return made;
        }
        catch
        {
            inner.Dispose();
            throw;
        }
    }

    internal void ForgetIndex()
    {
        byContract.Clear();
        indexed = 0;
    }

    internal void Own(IDisposable service) => owned.Add(service);

    /// <summary>Throws an error that names who wanted it for whom; in a dry run notes it and goes on without the object.</summary>
    internal object? Fail(string text)
    {
        for (var i = making.Count - 1; i >= 0; i--)
            text += (i == making.Count - 1 ? ", wanted by " : ", for ") + making[i].Readable();
        text = $"{Name}: {text}";
        if (!IsValidating) throw new CompositionException(text);
        dryRun.Problems.Add(text);
        return null;
    }

    Binding Add(Binding binding)
    {
        bindings.Add(binding);
        return binding;
    }

    void Start(Container inner)
    {
        if (inner.isRunning) return;
        inner.Initialize();
        ticked.Add(inner);
    }

    void Connect(Factory? factory, Type type, Type? maker)
    {
        factory?.Connect(this, maker);
        // What a factory makes comes later, so it closes no circle.
        dryRun?.Later.Enqueue(() =>
        {
            var signature = Factory.Signature(type).GetGenericArguments();
            if (maker != null)
                Make(maker, []);
            else
                Make(signature[^1], [.. signature[..^1].Select(t => new Argument(t, null))]);
        });
    }

    void Inject(Type type, object? target, Argument[] extra)
    {
        var plan = Injectable.Of(type);
        if (plan.Services.Length > 0) FillServices(plan.Services, type, target);
        foreach (var (method, needs) in plan.Methods)
        {
            var arguments = Arguments(needs, type, extra);
            if (!IsValidating) MethodInvoker.Create(method).Invoke(target, arguments.AsSpan());
        }
    }

    void FillServices((FieldInfo Field, bool IsOptional)[] services, Type into, object? target)
    {
        making.Add(into);
        try
        {
            foreach (var (field, isOptional) in services)
            {
                if (!TryResolve(field.FieldType, into, out var service) && !isOptional) service = Missing(field.FieldType);
                if (!IsValidating) field.SetValue(target, service);
            }
        }
        finally
        {
            making.RemoveAt(making.Count - 1);
        }
    }

    object?[] Arguments(ParameterInfo[] parameters, Type into, Argument[] extra)
    {
        var left = extra.ToList();
        var values = new object?[parameters.Length];
        making.Add(into);
        try
        {
            for (var i = 0; i < values.Length; i++)
                values[i] = Argument(parameters[i], into, left);
        }
        finally
        {
            making.RemoveAt(making.Count - 1);
        }
        return values;
    }

    object? Argument(ParameterInfo parameter, Type into, List<Argument> left)
    {
        var given = left.FindIndex(a => a.Fits(parameter.ParameterType));
        if (given < 0)
        {
            if (TryResolve(parameter.ParameterType, into, out var service)) return service;
            given = left.FindIndex(a => a.Type == null);    // a null of unknown type goes where nothing else does
        }
        if (given < 0) return parameter.HasDefaultValue ? parameter.DefaultValue : Missing(parameter.ParameterType);
        var value = left[given].Value;
        left.RemoveAt(given);
        return value;
    }

    object? Resolve(Type type, Type? into) => TryResolve(type, into, out var value) ? value : Missing(type);

    object? Missing(Type type) => Fail($"nothing is bound as {type.Readable()}");

    bool TryResolve(Type type, Type? into, out object? value)
    {
        value = null;
        if (Find(type, into) is { } binding)
            value = binding.Get();
        else if (type == typeof(Container))
            value = this;
        else if (ElementOfList(type) is { } element)
            value = All(element, into);
        else if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Lazy<>))
            value = Later(type.GetGenericArguments()[0], into);
        else
            return false;
        return true;
    }

    /// <summary>The nearest container that has a fitting binding decides. In it a condition that fits beats none.</summary>
    Binding? Find(Type type, Type? into)
    {
        for (var container = this; container != null; container = container.Parent)
        {
            Binding? best = null, rival = null;
            foreach (var binding in container.Bound(type))
            {
                if (!binding.Fits(into)) continue;
                if (best == null || (binding.IsConditional && !best.IsConditional))
                    (best, rival) = (binding, null);
                else if (binding.IsConditional == best.IsConditional)
                    rival = binding;
            }
            if (rival != null) Fail($"both {best!.Type.Readable()} and {rival.Type.Readable()} are bound as {type.Readable()}");
            if (best != null) return best;
        }
        return null;
    }

    /// <summary>Always a new array, since some requesters sort theirs in place.</summary>
    Array All(Type type, Type? into)
    {
        var values = new List<object?>();
        for (var container = this; container != null; container = container.Parent)
            foreach (var binding in container.Bound(type).ToList())
                if (binding.Fits(into)) values.Add(binding.Get());
        var array = Array.CreateInstance(type, values.Count);
        if (!IsValidating) ((System.Collections.IList)values).CopyTo(array, 0);
        return array;
    }

    object Later(Type type, Type? into)
    {
        dryRun?.Later.Enqueue(() => Resolve(type, into));
        return Activator.CreateInstance(typeof(LazyService<>).MakeGenericType(type), () => Resolve(type, into))!;
    }

    List<Binding> Bound(Type type)
    {
        for (; indexed < bindings.Count; indexed++)
            foreach (var contract in bindings[indexed].Contracts)
            {
                if (!byContract.TryGetValue(contract, out var same)) byContract[contract] = same = [];
                same.Add(bindings[indexed]);
            }
        return byContract.TryGetValue(type, out var found) ? found : None;
    }

    static Type? ElementOfList(Type type)
    {
        if (type.IsSZArray) return type.GetElementType();
        var isList = type.IsGenericType && type.GetGenericTypeDefinition() is var open
            && (open == typeof(IReadOnlyList<>) || open == typeof(IEnumerable<>));
        return isList ? type.GetGenericArguments()[0] : null;
    }

    static void Throw(List<Exception>? faults)
    {
        if (faults?.Count == 1) ExceptionDispatchInfo.Throw(faults[0]);
        if (faults != null) throw new AggregateException(faults).Flatten();
    }

    sealed class LazyService<T>(Func<object?> resolve) : Lazy<T>(() => (T)resolve()!, isThreadSafe: false);

    sealed class DryRun
    {
        public List<string> Problems { get; } = [];
        public Queue<Action> Later { get; } = [];
    }
}
