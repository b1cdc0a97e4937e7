using System.Numerics;
using Engine;
using Halvark.ProgressionEvents;
using Tiles;

namespace Benchmarks;

/// <summary>A scrapbook of the usual size opens behind the cover of the change, and moves like the map.</summary>
static class ScrapbookBenchmark
{
    const int PicturesCount = 6;
    const int PiecesCount = 4;

    /// <summary>Pixels that a fast finger moves in a frame.</summary>
    const int DragSpeed = 60;

    /// <summary>More than this is work for the new screen.</summary>
    const double QuietFrame = 4;

    public static void Run()
    {
        using var host = new TestHost(new() { WorksBesideFrames = true });
        host.Start(ProjectScene.Recipe with { Build = scene => new WithPictures(ProjectScene.Recipe.Build(scene)) });
        host.Advance(4);
        AddScrapbook(host.App.Scenes.Current!.Container);
        FrameBenchmark.Play(host, frame =>
        {
            frame();
            Figures.Print("work to open the first scrapbook", Open(host, frame), "ms", 100);
            Figures.Print("work to open another", Open(host, frame), "ms", 50);

            // The runtime improves new code a moment after it was first used, and pauses for that.
            for (var i = 0; i < 4; i++) Drag(host, frame);
            var times = Drag(host, frame);
            Figures.Print("our own work while it is dragged", times[times.Count / 2], "ms", 2);
            Figures.Print("longest frame of that", times[^1], "ms", FrameBenchmark.FrameMilliseconds);
        });
    }

    /// <summary>From the frame in which the screen is made. Until then the cover closes, in real time, and pictures are painted beside it.</summary>
    static double Open(TestHost host, Func<double> frame)
    {
        var before = Find(host);
        host.App.Scenes.Current!.Container.Get<INavigationHelper>().ShowDailyChallengesScreen(-1).Forget();
        var work = 0.0;
        for (var i = 0; i < 180; i++)
        {
            var milliseconds = frame();
            if (Find(host) == before) Thread.Sleep((int)Math.Max(0, FrameBenchmark.FrameMilliseconds - milliseconds));
            else if (milliseconds > QuietFrame) work += milliseconds;
        }

        return work;
    }

    static ScrapbookScreen? Find(TestHost host) => host.App.Scenes.Current!.Root.Below<ScrapbookScreen>().FirstOrDefault();

    /// <summary>Up and down with a fast finger, each stroke followed by some gliding. The frames are sorted.</summary>
    static List<double> Drag(TestHost host, Func<double> frame)
    {
        var times = new List<double>();
        var middle = new Vector2(host.App.Screen.Size.X, host.App.Screen.Size.Y) / 2;
        for (var stroke = 0; stroke < 40; stroke++)
        {
            var speed = stroke / 10 % 2 == 0 ? DragSpeed : -DragSpeed;
            host.Press(middle);
            for (var i = 1; i <= 12; i++)
            {
                if (i <= 6) host.Move(middle + new Vector2(0, i * speed));
                if (i == 7) host.Release();
                times.Add(frame());
            }
        }

        times.Sort();
        return times;
    }

    static void AddScrapbook(Container container)
    {
        TileGameConfig.DailyChallengeConfig = new() { Enabled = true };
        var now = container.Get<IDateTimeProvider>().CurrentDateTime;
        var level = container.Get<ITileGameChapterLevelManager>().GetLevelConfig(1)!;
        container.Get<IDailyChallengeModel>().UnlockingTime = now;
        container.Get<ScrapbookEventManager>().DebugAddEvent(new()
        {
            Id = 1,
            StartTime = now.AddDays(-7),
            EndTime = now.AddDays(21),
            Levels =
            [
                .. Enumerable.Range(0, PicturesCount).Select(i => new ProgressionEventLevel<ScrapbookEventLevelConfig>
                {
                    Config = new() { ImageAssetKey = WithPictures.Sprites[i].Name, Segments = [.. Enumerable.Repeat(level, PiecesCount)] },
                }),
            ],
        });
        container.Get<IDailyChallengeModel>().UpdateCurrentScrapbook();
        container.Get<IDailyChallengeModel>().CurrentScrapbook!.ProgressStateData.OverrideCompletionDates(Enumerable.Repeat(now.AddDays(-1), PiecesCount + 2));
    }

    sealed class WithPictures(IInstaller game) : IInstaller, IDailyChallengeAssetProvider
    {
        public static readonly Sprite[] Sprites =
            [.. new[] { "harbour", "mountains", "oldtown", "islands", "lake", "country" }.Select(place => Sprite.Svg($"art/backgrounds/thumb-{place}", 920, 700))];

        public void Install(Container container)
        {
            container.Install(game);
            container.Replace<IDailyChallengeAssetProvider>(this);
        }

        public DailyChallengeAsset GetDailyChallengeAsset(string? bundleId) => new() { PictureSprites = Sprites };
    }
}
