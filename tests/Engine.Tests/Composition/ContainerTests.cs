/*
 * Checks how containers choose, create and inject services. A test binds classes to the types they
 * answer for, partly in child containers that fall back on their parent, then asks for an object
 * and looks at what it was given. The small classes below expose what their constructors and
 * Inject methods received, and With supplies names that tell apart objects of one class. Bindings
 * are made before the Get that uses them, and xUnit gives each test its own project container.
 */
namespace Engine.Tests.Composition;

public class ContainerTests
{
    readonly Container project = new("project");

    interface IFlow { string Name { get; } }
    sealed class Flow(string name) : IFlow { public string Name => name; }
    sealed class Menu(IFlow flow) { public IFlow Flow => flow; }
    sealed class SpecialMenu(IFlow flow) { public IFlow Flow => flow; }
    sealed class FlowList(IFlow[] flows, IReadOnlyList<IFlow> same, IEnumerable<IFlow> again)
    {
        public IFlow[] Flows => flows;
        public string Names => string.Join(" ", flows.Select(f => f.Name));
        /// <summary>
        /// The same list is asked for in three forms, to see whether neighbouring ones are one
        /// object.
        /// </summary>
        public bool SharesAnArray => ReferenceEquals(flows, same) || ReferenceEquals(same, again);
    }

    [Fact]
    public void A_condition_beats_none_and_one_that_fails_passes_the_request_to_the_parent()
    {
        var scene = new Container("scene", project);
        project.Single<Flow>().As<IFlow>().With("project");
        // Applies to a SpecialMenu alone, so the Menu of the same scene gets the flow of the
        // project.
        scene.Single<Flow>().As<IFlow>().With("special").OnlyInto<SpecialMenu>();
        scene.Single<Menu>();
        scene.Single<SpecialMenu>();

        Assert.Equal("project", scene.Get<Menu>().Flow.Name);
        Assert.Equal("special", scene.Get<SpecialMenu>().Flow.Name);

        var level = new Container("level", scene);
        level.Single<Flow>().As<IFlow>().With("plain");
        // For a SpecialMenu both bindings fit and the one with a condition wins; for a Menu only
        // the plain one is left.
        level.Single<Flow>().As<IFlow>().With("not into menus").NotInto<Menu>();
        level.Single<Menu>();
        level.Single<SpecialMenu>();
        Assert.Equal("plain", level.Get<Menu>().Flow.Name);
        Assert.Equal("not into menus", level.Get<SpecialMenu>().Flow.Name);
    }

    [Fact]
    public void A_list_holds_the_own_bindings_in_order_then_the_parents_and_is_never_shared()
    {
        var scene = new Container("scene", project);
        project.Single<Flow>().As<IFlow>().With("c");
        project.Single<Flow>().As<IFlow>().With("d").OnlyInto<Menu>();
        project.Single<FlowList>().As<FlowList, object>();
        scene.Single<Flow>().As<IFlow>().With("a");
        scene.Single<Flow>().As<IFlow>().With("b").OnlyInto<FlowList>();
        scene.Single<FlowList>();

        var list = scene.Get<FlowList>();
        // "d" is left out because its condition asks for a Menu.
        Assert.Equal("a b c", list.Names);
        Assert.False(list.SharesAnArray);
        // A service of the project sees what the project binds, whoever asks for it.
        Assert.Equal("c", ((FlowList)scene.Get<object>()).Names);
    }

    [Fact]
    public void Two_bindings_for_one_request_are_an_error_unless_a_condition_decides()
    {
        project.Single<Flow>().As<IFlow>().With("a");
        project.Single<Flow>().As<IFlow>().With("b");
        project.Single<Menu>();
        project.Single<SpecialMenu>();
        var error = Assert.Throws<CompositionException>(project.Get<Menu>);
        // Neither "a" nor "b" has a condition, so nothing decides between them, and the message
        // names both the type and who wanted it.
        Assert.Contains("bound as ContainerTests.IFlow, wanted by ContainerTests.Menu", error.Message);

        // The earlier two still clash for others, but this one has a condition that holds for
        // SpecialMenu and beats them.
        project.Single<Flow>().As<IFlow>().With("c").OnlyInto<SpecialMenu>();
        Assert.Equal("c", project.Get<SpecialMenu>().Flow.Name);
    }

    sealed class Order(int order, string first, string second, Flow? flow, Menu? missing = null)
    {
        public string Text => $"{order} {first} {second} {flow?.Name ?? "none"} {missing == null}";
    }

    [Fact]
    public void Arguments_go_by_type_then_by_order_and_what_is_missing_may_have_a_default()
    {
        // A binding to null counts as an answer, so the flow is null and shows as "none".
        project.Instance<Flow?>(null);
        // The 7 goes to the number although it comes last, and the two strings keep their order.
        // No Menu is bound, so that parameter takes its default.
        project.Single<Order>().With("a", "b", 7);
        Assert.Equal("7 a b none True", project.Get<Order>().Text);
    }

    [Fact]
    public void Each_binding_keeps_its_own_object()
    {
        project.Single<Flow>().As<IFlow, object>().With("single");
        project.Single<Flow>().With("other");
        // Two types of one binding lead to one object, while the second binding of the same class
        // makes another.
        Assert.Same(project.Get<IFlow>(), project.Get<object>());
        Assert.NotSame(project.Get<IFlow>(), project.Get<Flow>());
    }

    sealed class A(B b) { public B B => b; }
    sealed class B(C c) { public C C => c; }
    sealed class C(A a) { public A A => a; }
    sealed class Left(Right right) { public Right Right => right; }
    sealed class Right
    {
        public Left? Left { get; private set; }
        public void Inject(Left left) => Left = left;
    }
    sealed class Loose(Lazy<Tight> tight) { public Lazy<Tight> Tight => tight; }
    sealed class Tight(Loose loose) { public Loose Loose => loose; }

    [Fact]
    public void A_circle_of_constructors_names_each_class_and_a_method_or_a_lazy_need_cuts_it()
    {
        project.Single<A>();
        project.Single<B>();
        project.Single<C>();
        var error = Assert.Throws<CompositionException>(project.Get<A>);
        // Reads from the innermost request outwards: C wanted A, for B, for the A that was asked
        // for first.
        Assert.Equal("project: ContainerTests.A needs itself, wanted by ContainerTests.C, for ContainerTests.B, for ContainerTests.A",
            error.Message);

        project.Single<Left>();
        project.Single<Right>();
        // Right is constructed before its Inject runs, so the Left made for that method can
        // already receive it.
        var right = project.Get<Right>();
        Assert.Same(right, right.Left!.Right);

        project.Single<Loose>();
        project.Single<Tight>();
        var tight = project.Get<Tight>();
        // Loose gets its Lazy without a Tight being made; the value, taken afterwards, is the one
        // from the container.
        Assert.Same(tight, tight.Loose.Tight.Value);
    }

    /// <summary>
    /// The two overloads differ in their parameter type, and only the virtual one is overridden.
    /// </summary>
    class Screen
    {
        public List<string> Calls { get; } = [];
        public void Inject(Flow flow) => Calls.Add($"screen {flow.Name}");
        public virtual void Inject(IFlow flow) => Calls.Add("never");
    }

    sealed class Popup : Screen
    {
        public override void Inject(IFlow flow) => Calls.Add($"override {flow.Name}");
        public void Inject(Flow flow, string intent) => Calls.Add($"popup {flow.Name} {intent}");
    }

    [Fact]
    public void Injection_calls_every_method_once_the_base_class_first()
    {
        project.Single<Flow>().As<Flow, IFlow>().With("f");
        var popup = new Popup();
        // The text is an extra argument for this call and fills the string parameter of the
        // popup's own method.
        project.Inject(popup, "intent");
        Assert.Equal("popup f intent", popup.Calls[^1]);
        // Sorted, so that the order of the first two calls does not matter. "never" is missing
        // because the override ran in place of the base method, and just once.
        Assert.Equal(["override f", "popup f intent", "screen f"], popup.Calls.Order());
    }

    class View
    {
        [Service] readonly Flow flow = null!;
        [Service(IsOptional = true)] readonly Left? missing = null;

        public string? Seen { get; private set; }

        public void Inject() => Seen = $"{flow.Name} {missing?.ToString() ?? "-"}";
    }

    /// <summary>
    /// Adds nothing, so the private fields to be filled belong to a base class.
    /// </summary>
    sealed class DerivedView : View;

    [Fact]
    public void Service_fields_are_filled_before_the_methods_are_called()
    {
        var view = new DerivedView();
        // The flow is required and not bound yet. The optional field causes no error later on,
        // though nothing binds Left.
        Assert.Throws<CompositionException>(() => project.Inject(view));
        project.Single<Flow>().With("f");
        project.Inject(view);
        Assert.Equal("f -", view.Seen);
    }

    [Fact]
    public void Replace_reaches_the_containers_behind_bindings()
    {
        // The list and its flow are bound in an inner container, out of sight of the project's own
        // bindings.
        project.Single<FlowList>().From(inner =>
        {
            inner.Single<FlowList>();
            inner.Single<Flow>().As<IFlow>().With("real");
        });
        project.Replace<IFlow>(new Flow("stand-in"));
        Assert.Equal("stand-in", project.Get<FlowList>().Names.Split(' ')[0]);
    }

    [Fact]
    public void Replace_puts_a_stand_in_where_the_real_service_was()
    {
        project.Single<Flow>().As<IFlow>().With("a").Eager();
        project.Instance(new Popup()).As<Popup, object>().Injected();
        project.Single<Flow>().With("z").As<Flow, IFlow>();
        project.Single<FlowList>();
        project.Replace<Flow>(new Flow("stand-in")).As<IFlow>();
        // Replaces the popup as object. Its Inject method wants a string that nothing here binds,
        // yet Compose has to succeed.
        project.Replace<object>("nothing to inject");
        project.Compose();
        Assert.Equal("a stand-in", project.Get<FlowList>().Names);
    }
}
