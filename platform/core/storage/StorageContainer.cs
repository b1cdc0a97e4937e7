using Engine;

namespace Halvark;

/// <summary>A folder of JSON files, one for each key. A key may name a subfolder.</summary>
public sealed class StorageContainer(string folderName)
{
    public string SavePath { get; } = Path.Combine(App.Current.Files.DataFolder, folderName);

    public string FilePathForKey(string key) => Path.Combine(SavePath, key + ".json");

    public void Save<T>(string key, T obj) => JSON.SerializeToFile(FilePathForKey(key), obj);

    public T? Load<T>(string key, T? defaultValue = default) => JSON.DeserializeFromFile(FilePathForKey(key), defaultValue);

    public void Delete(string key)
    {
        var path = FilePathForKey(key);
        if (File.Exists(path)) File.Delete(path);
    }

    public void DeleteAll()
    {
        if (Directory.Exists(SavePath)) Directory.Delete(SavePath, recursive: true);
    }
}
