/*
 * Covers the life of the app around its frames: faults, quitting, focus and pause, resting between
 * frames, opening links and loading scenes. Most tests drive a TestHost, call Frame(0) first and
 * then move time on by hand. Tests about saving start a second run from the first host with
 * Restart and read there what the first has left on disk.
 */
using System.Numerics;

namespace Engine.Tests;

public class AppTests
{
    sealed class Broken : Component, IPressable
    {
        int frames;

        public void PointerDown(PointerEvent e) => throw new InvalidDataException("input");

        protected override void OnFrame(float delta)
        {
            // Throws in the second frame alone, so the component can show that it is still called
            // and running after its fault.
            if (++frames == 2) throw new InvalidDataException("frame");
        }
    }

    sealed class Moving : Component
    {
        protected override void OnFrame(float delta) { }
    }

    [Fact]
    public void Whatever_fails_is_logged_with_its_stack_and_the_game_goes_on()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Frame(0);
        var broken = new Broken();
        var canvas = new SceneObject("Canvas") { Box = { Anchors = Anchors.Fill }, Components = [new Canvas()] };
        canvas.Add(new SceneObject("broken") { Box = { Size = new(200, 200) }, Components = [broken, new HitArea()] });
        host.App.Scenes.Lasting.Root.Add(canvas);
        host.Frame(0.1);

        broken.Run(async stop =>
        {
            await Wait.Seconds(0.1, stop);
            throw new InvalidDataException("routine");
        });
        // Nobody awaits this task, so its exception would go unnoticed if Forget did not log it.
        Fail().Forget();
        host.Advance(0.5);
        host.Click(broken.Object);
        host.App.Post(() => throw new InvalidDataException("posted"));
        host.Advance(0.5);

        var faults = host.Log.Where(line => line.Exception != null).ToList();
        // Sorted, as the order of the faults does not matter here. The exact list also proves that
        // none is logged twice.
        Assert.Equal(["frame", "input", "posted", "routine", "task"], faults.Select(line => line.Text).Order());
        Assert.All(faults, line => Assert.Contains(" at ", line.Exception!.StackTrace));
        Assert.True(broken.IsRunning);

        static async Task Fail()
        {
            await Wait.NextFrame();
            throw new InvalidDataException("task");
        }
    }

    [Fact]
    public void An_exception_that_was_never_thrown_tells_who_has_logged_it()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        // An exception gets its stack when it is thrown, so this one has none. The log has to
        // supply the caller's, and the check below expects this test as its first line.
        Log.Exception(new InvalidDataException("odd"));
        Assert.StartsWith($"   at {typeof(AppTests)}.{nameof(An_exception_that_was_never_thrown_tells_who_has_logged_it)}(", host.Log.Single().Exception!.StackTrace);
    }

    [Fact]
    public void Closing_the_window_tells_everyone_before_anything_is_torn_down()
    {
        using var host = new TestHost();
        host.Frame(0);
        var heard = new List<string>();
        var root = host.App.Scenes.Lasting.Root;
        host.App.FocusChanged += on => heard.Add($"focus {on} {root.Exists()}");
        host.App.PauseChanged += on => heard.Add($"pause {on} {root.Exists()}");
        host.App.Quitting += () =>
        {
            heard.Add($"quitting {root.Exists()}");
            // Set without Save: ending the program has to write what handlers change at the last
            // moment.
            host.App.Preferences.Set("saved", 1);
        };

        host.App.Quit();
        host.Frame(0.1);
        // The "True" at the end of each entry says that the scene was still there when the handler
        // ran. Handlers may therefore still use its objects.
        Assert.Equal(["focus False True", "pause True True", "quitting True"], heard);
        Assert.False(root.Exists());

        using var next = host.Restart();
        next.Frame(0);
        Assert.Equal(1, next.App.Preferences.Get("saved", 0));
    }

    /// <summary>Whoever hears that something is saved may save more, as the answer to a request does.</summary>
    [Fact]
    public void What_is_saved_while_the_program_ends_is_there_in_the_next_run()
    {
        using var host = new TestHost(new() { WorksBesideFrames = true });
        host.Frame(0);
        var path = Path.Combine(host.App.Files.DataFolder, "late");
        host.App.Quitting += () => SaveStepByStep().Forget();
        // Restart ends the first run. It may not do so after waiting once for open work, since
        // each finished step starts more.
        using var next = host.Restart();
        Assert.Equal((50, "50"), (next.App.Preferences.Get("step", 0), File.ReadAllText(path)));

        async Task SaveStepByStep()
        {
            // A step begins when the one before is on disk, and it passes through the background
            // work, the preferences and the file queue in turn. Ending too early at any of these
            // leaves a number below 50.
            for (var step = 1; step <= 50; step++)
            {
                await host.App.Background.Do(() => Thread.Sleep(1));
                host.App.Preferences.Set("step", step);
                await host.App.Preferences.WhenSaved();
                await host.App.Files.InTurn(() => File.WriteAllText(path, $"{step}"));
            }
        }
    }

    [Fact]
    public void A_disk_that_does_not_answer_does_not_keep_the_program_from_ending()
    {
        using var host = new TestHost(new() { WorksBesideFrames = true });
        host.Frame(0);
        // Limits how long the end waits for the disk. It is shortened here so that the test does
        // not take the usual time.
        host.App.LongestEnd = TimeSpan.FromSeconds(0.5);
        // Made before Quit, so that the writes at the end of the program find the disk stuck.
        using var disk = new StuckDisk();
        host.App.Quit();
        host.Frame(0.1);
        Assert.True(host.App.IsOver);
        Assert.Contains("disk does not answer", Assert.Single(host.Log, line => line.Kind == LogKind.Error).Text);
    }

    [Fact]
    public void Minimising_pauses_losing_the_focus_does_not()
    {
        using var host = new TestHost();
        host.Frame(0);
        var heard = new List<string>();
        host.App.FocusChanged += on => heard.Add($"focus {on}");
        host.App.PauseChanged += on => heard.Add($"pause {on}");
        host.Focus(false);
        host.Frame(0.1);
        host.Focus(true);
        host.Frame(0.1);
        host.Pause(true);
        host.Frame(0.1);
        host.Pause(false);
        host.Frame(0.1);
        // Minimising takes the focus before it pauses, and coming back undoes the two in reverse
        // order. The first two entries, from the focus alone, come without a pause.
        Assert.Equal(["focus False", "focus True", "focus False", "pause True", "pause False", "focus True"], heard);
    }

    [Fact]
    public void Frames_come_less_often_while_nothing_moves_but_are_never_late_for_what_is_due()
    {
        using var host = new TestHost();
        host.Frame(0);
        Assert.Null(host.App.RestsUntil);
        host.Advance(1);
        // With nothing to do the next frame is due in 0.05 seconds, which makes 20 a second. This
        // is the longest rest, and whatever is due sooner shortens it.
        Assert.Equal(0.05, Rest(), 3);

        host.Press(new Vector2(10, 10));
        host.Frame(0.01);
        // Input ends the rest, so that the answer to it is drawn without delay.
        Assert.Null(host.App.RestsUntil);
        host.Advance(1);

        Wait.Seconds(0.03).Forget();
        Assert.Equal(0.03, Rest(), 3);
        host.Frame(0.03);
        Wait.GameSeconds(0.04).Forget();
        Assert.Equal(0.04, Rest(), 3);
        host.Frame(0.04);
        using var timer = host.App.Clock.CreateTimer(_ => { }, null, TimeSpan.FromSeconds(0.02), Timeout.InfiniteTimeSpan);
        // Timers of the app's clock count as well as waits in real or game time.
        Assert.Equal(0.02, Rest(), 3);
        host.Frame(0.02);
        Assert.Equal(0.05, Rest(), 3);

        // Who counts frames, is new or moves gets all of them.
        Wait.NextFrame().Forget();
        Assert.Null(host.App.RestsUntil);
        host.Frame(0.01);
        // Its OnFrame does nothing, so being new is what asks for the next frame here.
        host.App.Scenes.Lasting.Root.Add(new Moving());
        Assert.Null(host.App.RestsUntil);
        host.Frame(0.01);
        Tween.To(host, () => 0f, _ => { }, 1, 0.1f);
        Assert.Null(host.App.RestsUntil);
        host.Advance(0.2);
        // The tween is over and the component no longer new. It is still in the scene, so having
        // an OnFrame does not by itself keep all frames coming.
        Assert.NotNull(host.App.RestsUntil);

        // Throws if the app is not resting, so a call also checks that it is.
        double Rest() => host.App.RestsUntil!.Value - host.App.Clock.Time;
    }

    [Fact]
    public async Task What_other_threads_hand_over_ends_the_rest_of_the_main_thread()
    {
        var main = new MainThread();
        // Many rounds, because the post may land before, during or after the start of the rest,
        // and a wake-up lost in between would show in few of them.
        for (var i = 0; i < 1000; i++)
        {
            using var woken = new ManualResetEventSlim();
            var isRun = false;
            var other = Task.Run(() => main.Post(_ => isRun = true, null));
            // The first action is the sleep and the second the wake-up. A lost wake-up fails after
            // 10 seconds instead of hanging, and Rest may not return before the post has arrived,
            // as RunReady follows at once.
            main.Rest(() => Assert.True(woken.Wait(TimeSpan.FromSeconds(10))), woken.Set);
            main.RunReady();
            Assert.True(isRun);
            await other;
        }
    }

    [Fact]
    public void Only_web_mail_and_message_links_are_opened()
    {
        using var host = new TestHost();
        host.Frame(0);
        foreach (var url in new[] { "file:///etc/passwd", "/bin/sh", "calc.exe", "javascript:alert(1)", "" }) Assert.False(host.App.OpenLink(url));
        Assert.True(host.App.OpenLink("https://example.com/a?b=c"));
        Assert.True(host.App.OpenLink("mailto:someone@example.com"));
        // Counts what was really handed on, so a refused link must not have been opened either.
        Assert.Equal(2, host.OpenedLinks.Count);
    }

    [Fact]
    public void A_failing_scene_leaves_an_empty_one_and_the_next_load_works()
    {
        using var host = new TestHost();
        host.Frame(0);
        host.App.Scenes.Register(new("broken", _ => throw new InvalidDataException()));
        host.App.Scenes.Register(new("good", scene =>
        {
            scene.Root.Add(new SceneObject("inside"));
            return new NoBindings();
        }));
        Assert.Throws<InvalidDataException>(() => host.Complete(host.App.Scenes.Load("broken")));
        var empty = host.App.Scenes.Current!;
        // The failed load leaves a scene with an empty name in place of none. It is a working
        // scene, as components added to it run.
        Assert.Equal("", empty.Name);
        Assert.True(empty.Root.Add(new HitArea()).IsRunning);
        var good = host.Complete(host.App.Scenes.Load("good"));
        Assert.Same(good, host.App.Scenes.Current);
        Assert.NotNull(host.App.Scenes.Find("inside"));
    }

    [Fact]
    public void A_scene_ends_with_the_next_one_unless_that_is_loaded_beside_it()
    {
        using var host = new TestHost();
        host.Frame(0);
        foreach (var name in new[] { "a", "b", "c" })
        {
            host.App.Scenes.Register(new(name, scene =>
            {
                scene.Root.Add(new SceneObject($"in {name}"));
                return new NoBindings();
            }));
        }

        host.App.Scenes.Load("a").Forget();
        // The first load is not awaited, so the second is asked for while it may still be under
        // way and must follow it.
        host.Complete(host.App.Scenes.Load("b", beside: true));
        Assert.Equal("b", host.App.Scenes.Current!.Name);
        Assert.True(host.App.Scenes.Find("in a")!.IsShown);
        host.Complete(host.App.Scenes.Load("c"));
        // Loading without beside ends all scenes that were open, not just the current one.
        Assert.Equal((false, false, true), (Has("in a"), Has("in b"), Has("in c")));

        bool Has(string name) => host.App.Scenes.Find(name).Exists();
    }
}
