/*
 * Runs real scenes in a TestHost to see that an IInstaller's services belong to one scene. Loading
 * "Level" makes Services from what the application offers and injects it into the View component.
 * Its Tick throws in each frame, while the view goes on counting frames; loading "Next" then ends
 * the services of the first scene.
 */
namespace Engine.Tests.Composition;

public class SceneServicesTests
{
    sealed class Services(Clock clock, IWeb web, Preferences preferences, Files files, Random random) : ITickable, IDisposable
    {
        public object[] All => [clock, web, preferences, files, random];
        public bool IsOver { get; private set; }
        public void Tick() => throw new InvalidOperationException("tick");
        public void Dispose() => IsOver = true;
    }

    sealed class View : Component
    {
        public Services? Services { get; private set; }
        public Services? SeenWhenCreated { get; private set; }
        public int Frames { get; private set; }
        public void Inject(Services services) => Services = services;
        /// <summary>
        /// Keeps what was there at creation, which proves that Inject ran before OnCreated.
        /// </summary>
        protected override void OnCreated() => SeenWhenCreated = Services;
        protected override void OnFrame(float delta) => Frames++;
    }

    sealed class Installer : IInstaller
    {
        public void Install(Container container) => container.Single<Services>().As<Services, ITickable, IDisposable>();
    }

    [Fact]
    public void A_scene_has_its_own_services_and_its_components_outlive_a_failing_one()
    {
        // The failing Tick is intended, so the host is told to expect exceptions.
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var view = new View();
        host.Frame(0.1);
        host.App.Scenes.Register(new("Level", scene =>
        {
            scene.Root.Add(new SceneObject("View") { Components = [view] });
            return new Installer();
        }));
        host.Complete(host.App.Scenes.Load("Level"));
        host.Advance(0.1);
        Assert.NotNull(view.SeenWhenCreated);
        Assert.Contains(host.App.Preferences, view.Services!.All);
        // Frames were counted although a service of the same scene threw.
        Assert.True(view.Frames > 4);
        Assert.Contains(host.Log, line => line.Exception?.Message == "tick");

        host.App.Scenes.Register(new("Next", _ => new Installer()));
        host.Complete(host.App.Scenes.Load("Next"));
        // These are still the services of "Level", which the change of scene has disposed.
        Assert.True(view.Services.IsOver);
    }
}
