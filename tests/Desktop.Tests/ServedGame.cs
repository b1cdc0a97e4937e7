using System.Collections.Concurrent;
using Engine;
using Halvark;

namespace Desktop.Tests;

/// <summary>The platform as the program starts it, with a server of its own that is really asked.</summary>
sealed class ServedGame : IDisposable
{
    readonly bool ownsData;

    /// <param name="contentFolder">What the server gives out; null: the content of the game.</param>
    /// <param name="options">Of a game to go on with.</param>
    public ServedGame(string? contentFolder = null, TestOptions? options = null)
    {
        ownsData = options == null;
        Host = new(options ?? new() { RealWeb = true, ExpectsExceptions = true });
        Server = LoopbackServer.Start(contentFolder ?? Path.Combine(AppContext.BaseDirectory, "content"), Host.App.Files);
        Server.Received += Requests.Enqueue;
        // Whoever plays has agreed to the terms.
        Host.App.Preferences.Set("KVQ_AdManager_GDPRConsentStatus", 1);
        // And knows today's news of the daily challenge.
        Host.App.Preferences.Set("daily_challenge_unlocking_time", "2020-01-01T00:00:00.0000000Z");
        Host.App.Preferences.Set("dc_last_daily_reminder_date", $"{DateTime.UtcNow:O}");
    }

    public LoopbackServer Server { get; }

    public TestHost Host { get; private set; }

    public ConcurrentQueue<ServerRequest> Requests { get; } = new();

    /// <summary>The calls that begin a session, without what the paths have in common.</summary>
    public IEnumerable<string> InitCalls => Requests.Select(request => request.Path.Replace("/api/v4", "")).Where(path => path.EndsWith("init"));

    public IEnumerable<string> Errors => Host.Log.Where(line => line.Kind is LogKind.Error or LogKind.Exception).Select(line => line.Text);

    /// <summary>Of the next start; null: that of the tests.</summary>
    public string? AppVersion { get; set; }

    /// <param name="project">Null: the platform alone, without the game.</param>
    public ServedGame Start(SceneRecipe? project = null)
    {
        DesktopPlugins.Register(new([]), () => Server.Address);
        if (AppVersion != null) Device.Current.AppVersion = AppVersion;
        Host.Start(project ?? new("Project", _ => new Platform()));
        return this;
    }

    public void Restart(SceneRecipe? project = null, bool killed = false)
    {
        Host = Host.Restart(killed);
        Start(project);
    }

    public void Dispose()
    {
        Server.Dispose();
        Host.Dispose();
        // A host that goes on with the data of another one leaves them there.
        if (ownsData && Directory.Exists(Host.Options.DataFolder)) Directory.Delete(Host.Options.DataFolder, recursive: true);
    }

    sealed class Platform : IInstaller
    {
        public void Install(Container container) => SDK.Init();
    }
}
