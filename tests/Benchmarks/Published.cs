using System.Diagnostics;

namespace Benchmarks;

/// <summary>The program as players start it. A build without precompiled code would take longer.</summary>
static class Published
{
    static readonly string root = FindRoot();

    /// <summary>Runs something in the folder of the project. Each line is handed over until false is answered, which ends it.</summary>
    public static void Run(string file, IEnumerable<string> arguments, IReadOnlyDictionary<string, string> environment, Func<string, bool> read)
    {
        var start = new ProcessStartInfo(file, arguments) { WorkingDirectory = root, RedirectStandardOutput = true, RedirectStandardError = true };
        foreach (var (name, value) in environment) start.Environment[name] = value;
        using var program = Process.Start(start)!;
        program.BeginErrorReadLine();
        while (program.StandardOutput.ReadLine() is { } line)
        {
            if (read(line)) continue;
            program.Kill();
            break;
        }

        program.WaitForExit();
    }

    public static void Publish(string project)
    {
        using var publishing = Process.Start(new ProcessStartInfo("dotnet", ["publish", project, "-nologo", "-v", "quiet", "-c", "Release"]) { WorkingDirectory = root })!;
        publishing.WaitForExit();
        if (publishing.ExitCode != 0) throw new InvalidOperationException("The program cannot be published.");
    }

    static string FindRoot()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Tiles.slnx"))) folder = Path.GetDirectoryName(folder) ?? throw new InvalidOperationException("The source is gone.");
        return folder;
    }
}
