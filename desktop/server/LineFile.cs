using System.Text;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>Keeps what the game tells the server where a developer can read it, one line each.</summary>
static class LineFile
{
    const long MaxLength = 10_000_000;

    /// <summary>A long file is kept beside a new one, so that a player's disk does not fill.</summary>
    public static void Append(string path, IEnumerable<JToken> lines)
    {
        if (new FileInfo(path) is { Exists: true, Length: > MaxLength }) File.Move(path, path + ".old", overwrite: true);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = Files.Open(path, FileMode.Append);
        file.Write(Encoding.UTF8.GetBytes(string.Concat(lines.Select(line => line.ToString(Formatting.None) + "\n"))));
    }
}
