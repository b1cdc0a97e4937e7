using Engine;

namespace Halvark;

/// <summary>
/// A folder of JSON files, one for each key. A key may name a subfolder. On a full or read-only disk the game goes on
/// without saving.
/// </summary>
public sealed class StorageContainer(string folderName)
{
    bool hasFailed;

    public string SavePath { get; } = Path.Combine(App.Current.Files.DataFolder, folderName);

    public string FilePathForKey(string key) => Path.Combine(SavePath, key + ".json");

    public void Save<T>(string key, T obj) => Change(() => JSON.SerializeToFile(FilePathForKey(key), obj));

    public T? Load<T>(string key, T? defaultValue = default) => JSON.DeserializeFromFile(FilePathForKey(key), defaultValue);

    public void Delete(string key) => Change(() =>
    {
        var path = FilePathForKey(key);
        if (File.Exists(path)) File.Delete(path);
    });

    public void DeleteAll() => Change(() =>
    {
        if (Directory.Exists(SavePath)) Directory.Delete(SavePath, recursive: true);
    });

    /// <summary>Says once that nothing can be changed, until something can.</summary>
    void Change(Action change)
    {
        try
        {
            change();
            hasFailed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed) Log.Error($"Nothing can be saved in {folderName}: {e.Message}");
            hasFailed = true;
        }
    }
}
