/*
 * Checks the dry run of a container, which lists needs that cannot be met and makes no object. The
 * helper Validate binds Car in a validating container, lets an installer add more, and returns the
 * messages. Constructors and Inject methods that must not run call Assert.Fail, so making or
 * injecting anything breaks the test.
 */
namespace Engine.Tests.Composition;

public class ValidationTests
{
    sealed class Engine { public Engine() => Assert.Fail("a dry run makes nothing"); }
    sealed class Car(Engine engine) { public Engine Engine => engine; }
    sealed class Truck(int wheels, Engine engine)
    {
        public object All => (wheels, engine);
        public sealed class Factory : Factory<int, Truck>;
    }
    sealed class Ring(Ring ring) { public Ring Next => ring; }
    sealed class Driver { public void Inject(Car car) => Assert.Fail($"a dry run injects nothing: {car}"); }

    sealed class Installer(Action<Container> install) : IInstaller
    {
        public void Install(Container container) => install(container);
    }

    static IReadOnlyList<string> Validate(Action<Container> install)
    {
        var project = new Container("project", validating: true);
        project.Single<Car>();
        project.Install(new Installer(install));
        return project.Validate();
    }

    [Fact]
    public void It_names_every_need_that_cannot_be_met_and_makes_nothing()
    {
        // Car comes from the helper, and nothing has bound the Engine it takes.
        Assert.Equal(["project: nothing is bound as ValidationTests.Engine, wanted by ValidationTests.Car"], Validate(_ => { }));
        Assert.Empty(Validate(c =>
        {
            Assert.True(c.IsValidating);
            c.Single<Engine>().Eager();
            // The factory's int covers wheels, so only the Engine must come from the container.
            c.Single<Truck.Factory>();
            c.Instance(new Driver()).Injected();
            c.Single<Car>().As<object>().From(inner => inner.Single<Car>());
        }));
        // The Engine bound as object does not serve Car, and its empty inner container is reported
        // under its own path. Ring is its own need. Truck lacks the Engine but not its int.
        Assert.Equal(
            [
                "project: nothing is bound as ValidationTests.Engine, wanted by ValidationTests.Car",
                "project/ValidationTests.Engine: 0 bindings of ValidationTests.Engine, not one",
                "project: ValidationTests.Ring needs itself, wanted by ValidationTests.Ring",
                "project: nothing is bound as ValidationTests.Engine, wanted by ValidationTests.Truck",
            ],
            Validate(c =>
            {
                c.Single<Engine>().As<object>().From(_ => { });
                c.Single<Ring>();
                c.Single<Truck.Factory>();
            }));
    }

    [Fact]
    public void A_scene_is_checked_against_its_project()
    {
        var project = new Container("project", validating: true);
        project.Single<Engine>();
        Assert.Empty(project.Validate());
        // The scene finds Engine in its parent. Only the project was given the validating flag,
        // and still no Engine is made.
        var scene = new Container("scene", project);
        scene.Single<Car>();
        Assert.Empty(scene.Validate());
    }
}
