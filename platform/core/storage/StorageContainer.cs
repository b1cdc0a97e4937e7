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

    /// <summary>What is not on the disk yet. Null: the file is still to be deleted.</summary>
    readonly Dictionary<string, string?> waiting = [];
    bool hasFailed, isTryingAgain;

    public StorageContainer(string folderName)
    {
        this.folderName = folderName;
        SavePath = Path.Combine(App.Current.Files.DataFolder, folderName);
        App.Current.Quitting += WriteWaiting;
    }

    public string SavePath { get; }

    public string FilePathForKey(string key) => Path.Combine(SavePath, key + ".json");

    public void Save<T>(string key, T obj) => Write(key, JSON.Serialize(obj));

    /// <summary>What was saved last; when that is damaged, or was just being replaced, the one before.</summary>
    public T? Load<T>(string key, T? defaultValue = default)
    {
        if (waiting.TryGetValue(key, out var text)) return text == null ? defaultValue : JSON.Deserialize<T>(text);
        var path = FilePathForKey(key);
        if (File.Exists(path))
        {
            if (!JSON.IsDamaged(path)) return JSON.DeserializeFromFile(path, defaultValue);
            // Out of the way, or the next save would put it in the place of the one before.
            Change(() => File.Move(path, DamagedOf(path), overwrite: true));
        }

        return JSON.DeserializeFromFile(PreviousOf(path), defaultValue);
    }

    public void Delete(string key) => Write(key, null);

    public void DeleteAll()
    {
        waiting.Clear();
        Change(() =>
        {
            if (!Directory.Exists(SavePath)) return;
            // First those that would come back if the program ended in between.
            foreach (var previous in Directory.EnumerateFiles(SavePath, PreviousOf("*.json"), SearchOption.AllDirectories)) File.Delete(previous);
            Directory.Delete(SavePath, recursive: true);
        });
    }

    static string PreviousOf(string path) => Path.ChangeExtension(path, ".previous.json");

    static string DamagedOf(string path) => Path.ChangeExtension(path, ".damaged.json");

    static void Replace(string path, string? text)
    {
        if (text != null) App.Current.Files.Write(path, text, PreviousOf(path));
        else if (Directory.Exists(Path.GetDirectoryName(path))) Array.ForEach([PreviousOf(path), DamagedOf(path), path], File.Delete);
    }

    void Write(string key, string? text)
    {
        waiting[key] = text;
        WriteWaiting();
        if (waiting.Count > 0 && !isTryingAgain) TryAgain().Forget();
    }

    void WriteWaiting()
    {
        foreach (var (key, text) in waiting.ToArray())
        {
            if (Change(() => Replace(FilePathForKey(key), text))) waiting.Remove(key);
        }

        hasFailed &= waiting.Count > 0;
    }

    async Task TryAgain()
    {
        isTryingAgain = true;
        while (waiting.Count > 0)
        {
            await Wait.Seconds(SecondsToNextTry);
            WriteWaiting();
        }

        isTryingAgain = false;
    }

    /// <summary>Says once that nothing can be changed, until something can.</summary>
    bool Change(Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed) Log.Error($"Nothing can be saved in {folderName}: {e.Message}");
            hasFailed = true;
            return false;
        }
    }
}
