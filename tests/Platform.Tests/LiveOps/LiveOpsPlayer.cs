using System.IO.Compression;
using System.Text;
using Engine;
using Newtonsoft.Json.Linq;

namespace Halvark.LiveOpsClient.Tests;

/// <summary>A game with the client, and a server whose answers the test writes.</summary>
sealed class LiveOpsPlayer : IDisposable
{
    public const string Server = "https://liveops-production.invalid";

    public LiveOpsPlayer(TestHost? host = null)
    {
        Host = host ?? new(new() { ExpectsExceptions = true });
        Client = new();
    }

    public TestHost Host { get; private set; }

    public LiveOps Client { get; private set; }

    /// <summary>What was asked for, with the seconds since the program started.</summary>
    public List<(string Path, double Time)> Requests { get; } = [];

    public JObject LastBody(string path) => JObject.Parse(Encoding.UTF8.GetString(Host.Web.Requests.Last(request => request.Url == Server + path).Body!));

    /// <summary>The answers in turn, the last one for ever.</summary>
    public LiveOpsPlayer Answer(string path, params string[] answers) => Answer(path, 0, answers);

    public LiveOpsPlayer Answer(string path, double delay, params string[] answers)
    {
        var next = 0;
        Host.Web.On("POST", Server + path, _ =>
        {
            Requests.Add((path, Math.Round(Host.App.Clock.Time, 1)));
            var answer = answers[Math.Min(next++, answers.Length - 1)];
            return answer == "" ? WebAnswer.None("No network") : WebAnswer.Received(200, answer);
        }, delay);
        return this;
    }

    /// <summary>Serves a bundle of trees by their names, and the one that tells of it. Gives what a popup has under "file".</summary>
    public string Serve(string name, params (string Name, string Tree)[] trees)
    {
        var (url, manifestUrl) = ($"{Server}/{name}.bundle", $"{Server}/{name}.manifest");
        Host.Web.On("GET", url, _ => WebAnswer.Received(200, Pack([.. trees.Select(tree => ($"trees/{tree.Name}.json", tree.Tree))])));
        Host.Web.On("GET", manifestUrl, _ => WebAnswer.Received(200,
            Pack(("records/list.json", $$$"""{"type": "BundleList", "bundles": [{"name": "popups/{{{name}}}", "hash": "h1"}]}"""))));
        return $$$"""{"asset_bundle": {"manifest_url": "{{{manifestUrl}}}", "url": "{{{url}}}"}}""";
    }

    public void Start()
    {
        Client.Init("install-1").Forget();
        Host.Advance(1);
    }

    public void Restart(bool killed = false)
    {
        Host = Host.Restart(killed);
        Client = new();
        Requests.Clear();
    }

    public void Dispose() => Host.Dispose();

    static byte[] Pack(params (string Path, string Text)[] files)
    {
        var bundle = new MemoryStream();
        using (var archive = new ZipArchive(bundle, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (path, text) in files)
            {
                using var entry = archive.CreateEntry(path).Open();
                entry.Write(Encoding.UTF8.GetBytes(text));
            }
        }

        return bundle.ToArray();
    }
}
