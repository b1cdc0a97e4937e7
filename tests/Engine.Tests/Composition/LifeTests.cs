/*
 * Follows services through Compose, Initialize, Tick and Dispose by letting them write each step
 * into one shared log, which the constructor binds so that the container can hand it to them. The
 * tests then compare the whole log, so both the order and the absence of a step count. Services
 * behind a binding made with From have an inner container, but take their turns with the outer
 * one.
 */
namespace Engine.Tests.Composition;

/// <summary>When a container's services are made, started, ticked and ended.</summary>
public class LifeTests
{
    readonly Container scene = new("scene");
    readonly List<string> log = [];

    public LifeTests() => scene.Instance(log);

    class Service : IInitializable, ITickable, IDisposable
    {
        readonly List<string> log;
        readonly string name;

        public Service(List<string> log, string name)
        {
            (this.log, this.name) = (log, name);
            log.Add($"make {name}");
        }

        public void Initialize() => log.Add($"start {name}");
        public void Tick() => log.Add($"tick {name}");
        public void Dispose() => log.Add($"end {name}");
    }

    /// <summary>
    /// The base constructor writes "make needy", and by then the needed service has already been
    /// made and logged.
    /// </summary>
    sealed class Needy(List<string> log, Service service) : Service(log, "needy") { public Service Service => service; }
    sealed class Failing : ITickable, IDisposable
    {
        public void Tick() => throw new InvalidOperationException("tick");
        public void Dispose() => throw new InvalidOperationException("end");
    }

    sealed class View(List<string> log) { public void Inject() => log.Add("inject view"); }

    [Fact]
    public void Start_goes_eager_singles_then_injections_then_initialisation_and_the_end_goes_backwards()
    {
        var view = new View(log);
        scene.QueueForInjection(view);
        // The view is both queued and bound as injected, yet "inject view" may appear only once.
        scene.Instance(view).Injected();
        scene.Single<Needy>().As<Needy, IInitializable, IDisposable>();
        scene.Single<Service>().As<Service, IInitializable, ITickable, IDisposable>().With("a");
        scene.Single<Service>().As<IDisposable>().With("eager").Eager();
        scene.Single<Service>().As<object>().With("not bound to live").Eager();
        // Neither eager nor initialisable or tickable, so it is never made and leaves no line in
        // the log.
        scene.Single<Service>().As<IDisposable>().With("never asked for");

        scene.Compose();
        scene.Initialize();
        scene.Tick();
        scene.Dispose();
        // The second call must add nothing.
        scene.Dispose();

        // Needy is bound first and so starts first, but a is made before it because Needy takes
        // it. The end reverses the order of making, not of binding. What is bound only as object
        // is made, but not ended.
        Assert.Equal(["make eager", "make not bound to live", "inject view", "make a", "make needy", "start needy", "start a",
            "tick a", "end needy", "end a", "end eager"], log);
    }

    [Fact]
    public void A_failing_service_keeps_no_other_from_its_turn()
    {
        scene.Single<Service>().As<ITickable, IDisposable>().With("a");
        scene.Single<Failing>().As<ITickable, IDisposable>();
        scene.Single<Service>().As<ITickable, IDisposable>().With("b");
        scene.Initialize();
        log.Clear();
        Assert.Equal("tick", Assert.Throws<InvalidOperationException>(scene.Tick).Message);
        // Assert.Throws wants the exact type, so a lone failure must come out as itself after the
        // others had their turn, not inside an AggregateException.
        Assert.Equal("end", Assert.Throws<InvalidOperationException>(scene.Dispose).Message);
        Assert.Equal(["tick a", "tick b", "end b", "end a"], log);
    }

    sealed class Broken
    {
        public Broken() => throw new FileNotFoundException("level");
    }

    [Fact]
    public void What_a_constructor_throws_arrives_unwrapped()
    {
        scene.Single<Broken>().Eager();
        // A TargetInvocationException around it would fail here, since the type must match
        // exactly. Asking again below throws the same type.
        Assert.Throws<FileNotFoundException>(scene.Compose);
        Assert.Throws<FileNotFoundException>(scene.Get<Broken>);
    }

    interface IFacade;
    sealed class Facade : IFacade;
    sealed class Observer(IFacade[] facades) : IInitializable
    {
        public void Initialize() => Assert.Single(facades);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_service_behind_a_binding_may_need_what_the_binding_gives(bool late)
    {
        // Observer, inside, asks for each IFacade, which is the outer binding still being built
        // around it. It must find that one facade without going in circles.
        void Install(Container container) => container.Single<Facade>().As<Facade, IFacade>().From(inner =>
        {
            inner.Single<Facade>();
            inner.Single<Observer>().As<IInitializable>();
        });
        var dry = new Container("dry", validating: true);
        Install(dry);
        Assert.Empty(dry.Validate());

        Install(scene);
        // When late, the scene has already started before the facade and its observer are made.
        if (late) scene.Initialize();
        scene.Get<Facade>();
        scene.Initialize();
    }

    [Fact]
    public void Services_behind_a_binding_live_with_the_outer_container_even_when_made_late()
    {
        void Inside(Container inner, string name)
        {
            inner.Single<Needy>();
            inner.Single<Service>().As<Service, IInitializable, ITickable, IDisposable>().With(name);
        }
        scene.Single<Needy>().As<Needy>().Eager().From(c => Inside(c, "early"));
        scene.Single<Needy>().As<object>().From(c => Inside(c, "late"));

        scene.Compose();
        scene.Initialize();
        // Inside, Needy is bound without the interfaces of a service's life, so it is made but not
        // started, ticked or ended.
        Assert.Equal(["make early", "make needy", "start early"], log);
        log.Clear();

        // Both calls give one object, so "make late" is logged once.
        Assert.Same(scene.Get<object>(), scene.Get<object>());
        scene.Tick();
        scene.Dispose();
        // The late service is started before its first tick, and ends before the early one because
        // it was made later.
        Assert.Equal(["make late", "make needy", "start late", "tick early", "tick late", "end late", "end early"], log);
    }
}
