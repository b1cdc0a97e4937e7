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
    readonly bool canBeFetched;
    readonly App app = App.Current;

    /// <summary>What is not on the disk yet.</summary>
    readonly Dictionary<string, Change> waiting = [];
    Task deletion = Task.CompletedTask;
    bool hasFailed, isTryingAgain;

    /// <param name="folderName">Below the program's other files.</param>
    /// <param name="canBeFetched">The servers can send it again: it gives way to what only this device has, and of many changes the last is written.</param>
    public StorageContainer(string folderName, bool canBeFetched = false)
    {
        (this.folderName, this.canBeFetched) = (folderName, canBeFetched);
        SavePath = Path.Combine(app.Files.DataFolder, folderName);
        app.Quitting += StoreWaiting;
    }

    public string SavePath { get; }

    public string FilePathForKey(string key) => Path.Combine(SavePath, key + ".json");

    public void Save<T>(string key, T obj) => Write(key, JSON.Serialize(obj));

    /// <summary>What was saved last; when that is damaged, or was just being replaced, the one before.</summary>
    public T? Load<T>(string key, T? defaultValue = default)
    {
        if (waiting.TryGetValue(key, out var change)) return change.Text == null ? defaultValue : JSON.Deserialize<T>(change.Text);
        if (!deletion.IsCompleted) return defaultValue;
        var path = FilePathForKey(key);
        if (File.Exists(path))
        {
            if (!JSON.IsDamaged(path)) return JSON.DeserializeFromFile(path, defaultValue);
            // Out of the way, or the next save would put it in the place of the one before.
            Finish(InTurn(() => SetAside(path))).Forget();
        }

        return JSON.DeserializeFromFile(PreviousOf(path), defaultValue);
    }

    public void Delete(string key) => Write(key, null);

    public void DeleteAll()
    {
        waiting.Clear();
        deletion = Finish(InTurn(() =>
        {
            if (!Directory.Exists(SavePath)) return;
            // First those that would come back if the program ended in between.
            foreach (var previous in Directory.EnumerateFiles(SavePath, PreviousOf("*.json"), SearchOption.AllDirectories)) File.Delete(previous);
            Directory.Delete(SavePath, recursive: true);
        }));
    }

    static string PreviousOf(string path) => Path.ChangeExtension(path, ".previous.json");

    static string DamagedOf(string path) => Path.ChangeExtension(path, ".damaged.json");

    static void SetAside(string path)
    {
        // Another look may have been quicker.
        if (File.Exists(path)) File.Move(path, DamagedOf(path), overwrite: true);
    }

    Task InTurn(Action change) => canBeFetched ? app.Background.Do(change) : app.Files.InTurn(() =>
    {
        app.Preferences.CatchUp();
        change();
    });

    void Write(string key, string? text)
    {
        if (waiting.TryGetValue(key, out var older)) older.IsOutdated = true;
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
        var isStored = await Finish(InTurn(() => Replace(FilePathForKey(key), change)));
        change.IsOnItsWay = false;
        if (!isStored)
        {
            if (!isTryingAgain) TryAgain().Forget();
            return;
        }

        // Unless it has changed again.
        if (waiting.GetValueOrDefault(key) == change) waiting.Remove(key);
        hasFailed &= waiting.Count > 0;
    }

    void Replace(string path, Change change)
    {
        if (canBeFetched && change.IsOutdated) return;
        if (change.Text != null) app.Files.Write(path, change.Text, PreviousOf(path), isLasting: !canBeFetched);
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

    /// <summary>True when it went well. Says once that nothing can be changed, until something can.</summary>
    async Task<bool> Finish(Task change)
    {
        try
        {
            await change;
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

        /// <summary>A newer one waits behind it.</summary>
        public volatile bool IsOutdated;
    }
}
