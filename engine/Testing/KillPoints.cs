namespace Engine;

/// <summary>Copies the data folder before and after each write of a file: a kill leaves one of these states.</summary>
public sealed class KillPoints : IDisposable
{
    readonly string folder, copies = Directory.CreateTempSubdirectory("tiles-").FullName;
    readonly List<string> written = [];
    readonly Lock oneAtATime = new();
    string last = "";

    KillPoints(string folder)
    {
        this.folder = folder;
        WholeFile.Stepped += Copy;
    }

    /// <summary>
    /// Plays a deal, then starts a game from what a kill at each write would have left. Each has the whole deal or nothing
    /// of it, and none has lost what an earlier one had.
    /// </summary>
    /// <param name="host">Of the game in which the deal is made.</param>
    /// <param name="deal">Must have ended when this does.</param>
    /// <param name="start">Starts a game with these options, closes it, and returns what the player has there.</param>
    /// <param name="before">What the player has without the deal.</param>
    /// <param name="after">And with it.</param>
    public static void Check<T>(TestHost host, Action deal, Func<TestOptions, T> start, T before, T after)
    {
        host.Frame(0);      // what came before is on the disk
        using var points = new KillPoints(host.Options.DataFolder!);
        deal();
        WholeFile.Stepped -= points.Copy;
        points.Copy(Path.Combine(points.folder, "the end"));

        var states = points.written.Select((_, i) => start(host.Options with { DataFolder = points.CopyNumber(i) })).ToList();
        var without = states.TakeWhile(state => Equals(state, before)).Count();
        var wrong = without == states.Count ? without - 1 : without == 0 ? 0 : states.FindIndex(without, state => !Equals(state, after));
        if (wrong < 0) return;
        var list = states.Select((state, i) => $"{(i == wrong ? '>' : ' ')} {state} at {points.written[i]}");
        throw new TestFailure($"Killed at these writes, the player first has {before}, then {after} for good, but:\n{string.Join('\n', list)}");
    }

    public void Dispose()
    {
        WholeFile.Stepped -= Copy;
        if (Directory.Exists(copies)) Directory.Delete(copies, recursive: true);
    }

    string CopyNumber(int i) => Path.Combine(copies, $"{i}");

    /// <summary>Other threads that write wait here, so that a copy holds one moment.</summary>
    void Copy(string path)
    {
        if (!path.StartsWith(folder, StringComparison.Ordinal)) return;
        lock (oneAtATime)
        {
            while (!TryCopy(path))
            {
                // A file that another thread was writing has just got its name.
            }
        }
    }

    bool TryCopy(string path)
    {
        var target = CopyNumber(written.Count);
        try
        {
            var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal).Select(file => new FileInfo(file)).ToArray();
            // What was begun counts for nobody.
            var state = string.Join('\n', files.Where(file => file.Extension != ".new").Select(file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}"));
            if (state == last) return true;
            foreach (var file in files)
            {
                var copy = Path.Combine(target, Path.GetRelativePath(folder, file.FullName));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                file.CopyTo(copy, overwrite: true);
            }

            last = state;
            written.Add(Path.GetRelativePath(folder, path));
            return true;
        }
        catch (IOException e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            if (Directory.Exists(target)) Directory.Delete(target, recursive: true);
            return false;
        }
    }
}
