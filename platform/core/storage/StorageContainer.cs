using Engine;

namespace Halvark;

/// <summary>
/// A folder of JSON files, one for each key, and of each the one before it. A key may name a subfolder. On a full or
/// read-only disk the game goes on, and what could not be saved is tried again.
/// </summary>
public sealed class StorageContainer
{
    const double SecondsToNextTry = 10;

    readonly string folderName;
    readonly Files files = App.Current.Files;

    /// <summary>What is not on the disk yet.</summary>
    readonly Dictionary<string, Change> waiting = [];
    bool hasFailed, isTryingAgain;

    public StorageContainer(string folderName)
    {
        this.folderName = folderName;
        SavePath = Path.Combine(files.DataFolder, folderName);
        App.Current.Quitting += StoreWaiting;
    }

    public string SavePath { get; }

    public string FilePathForKey(string key) => Path.Combine(SavePath, key + ".json");

    public void Save<T>(string key, T obj) => Write(key, JSON.Serialize(obj));

    /// <summary>What was saved last; when that is damaged, or was just being replaced, the one before.</summary>
    public T? Load<T>(string key, T? defaultValue = default)
    {
        if (waiting.TryGetValue(key, out var change)) return change.Text == null ? defaultValue : JSON.Deserialize<T>(change.Text);
        var path = FilePathForKey(key);
        if (File.Exists(path))
        {
            if (!JSON.IsDamaged(path)) return JSON.DeserializeFromFile(path, defaultValue);
            // Out of the way, or the next save would put it in the place of the one before.
            IsDone(files.InTurn(() => File.Move(path, DamagedOf(path), overwrite: true)));
        }

        return JSON.DeserializeFromFile(PreviousOf(path), defaultValue);
    }

    public void Delete(string key) => Write(key, null);

    public void DeleteAll()
    {
        waiting.Clear();
        IsDone(files.InTurn(() =>
        {
            if (!Directory.Exists(SavePath)) return;
            // First those that would come back if the program ended in between.
            foreach (var previous in Directory.EnumerateFiles(SavePath, PreviousOf("*.json"), SearchOption.AllDirectories)) File.Delete(previous);
            Directory.Delete(SavePath, recursive: true);
        }));
    }

    static string PreviousOf(string path) => Path.ChangeExtension(path, ".previous.json");

    static string DamagedOf(string path) => Path.ChangeExtension(path, ".damaged.json");

    void Write(string key, string? text)
    {
        waiting[key] = new(text);
        StoreWaiting();
    }

    void StoreWaiting()
    {
        foreach (var (key, change) in waiting.ToArray())
        {
            if (!change.IsOnItsWay) Store(key, change).Forget();
        }
    }

    async Task Store(string key, Change change)
    {
        change.IsOnItsWay = true;
        var turn = files.InTurn(() => Replace(FilePathForKey(key), change.Text));
        await Task.WhenAny(turn);
        change.IsOnItsWay = false;
        if (!IsDone(turn))
        {
            if (!isTryingAgain) TryAgain().Forget();
            return;
        }

        // Unless it has changed again.
        if (waiting.GetValueOrDefault(key) == change) waiting.Remove(key);
        hasFailed &= waiting.Count > 0;
    }

    void Replace(string path, string? text)
    {
        if (text != null) files.Write(path, text, PreviousOf(path));
        else if (Directory.Exists(Path.GetDirectoryName(path))) Array.ForEach([PreviousOf(path), DamagedOf(path), path], File.Delete);
    }

    async Task TryAgain()
    {
        isTryingAgain = true;
        while (waiting.Count > 0)
        {
            await Wait.Seconds(SecondsToNextTry);
            StoreWaiting();
        }

        isTryingAgain = false;
    }

    /// <summary>Waits for it, and says once that nothing can be changed, until something can.</summary>
    bool IsDone(Task turn)
    {
        try
        {
            turn.GetAwaiter().GetResult();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed) Log.Error($"Nothing can be saved in {folderName}: {e.Message}");
            hasFailed = true;
            return false;
        }
    }

    /// <param name="text">Null: the file is to be deleted.</param>
    sealed class Change(string? text)
    {
        public string? Text => text;

        public bool IsOnItsWay { get; set; }
    }
}
