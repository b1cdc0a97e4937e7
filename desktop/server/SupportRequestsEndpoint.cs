using System.Text;
using Engine;
using Newtonsoft.Json;

namespace Desktop;

/// <summary>Keeps the requests for help where a developer can read them, in "support.jsonl" beside the events.</summary>
sealed class SupportRequestsEndpoint : IEndpoint
{
    public string Path => "/api/v2/requests";

    public ServerAnswer Answer(ServerRequest request)
    {
        var folder = System.IO.Path.GetDirectoryName(request.Server.EventsFile)!;
        Directory.CreateDirectory(folder);
        using var file = Files.Open(System.IO.Path.Combine(folder, "support.jsonl"), FileMode.Append);
        file.Write(Encoding.UTF8.GetBytes(request.Body.ToString(Formatting.None) + "\n"));
        return ServerAnswer.Json([]);
    }
}
