using System.Text;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>Takes analytics events into a file that can be read while the game runs.</summary>
sealed class EventsEndpoint : IEndpoint
{
    const long MaxLength = 10_000_000;

    public string Path => "/api/v4/events/log";

    public ServerAnswer Answer(ServerRequest request)
    {
        _ = request.Account;
        var lines = new StringBuilder();
        foreach (var e in request.Body["events"] as JArray ?? []) lines.Append(e.ToString(Formatting.None)).Append('\n');
        Write(request.Server.EventsFile, lines.ToString());
        return ServerAnswer.Json([]);
    }

    /// <summary>A long file is kept beside a new one, so that a player's disk does not fill.</summary>
    static void Write(string path, string lines)
    {
        if (new FileInfo(path) is { Exists: true, Length: > MaxLength }) File.Move(path, path + ".old", overwrite: true);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
        using var file = Files.Open(path, FileMode.Append);
        file.Write(Encoding.UTF8.GetBytes(lines));
    }
}
