using Engine;
using Newtonsoft.Json;

namespace Halvark;

/// <summary>Values that live as long as the installation, each with the time at which it was saved.</summary>
public sealed class SimpleStorage
{
    readonly StorageContainer files;

    public SimpleStorage() : this(canBeFetched: false) { }

    internal SimpleStorage(bool canBeFetched) => files = new("SimpleStorage", canBeFetched);

    public static SimpleStorage Instance => App.Share<SimpleStorage>();

    public string SavePath => files.SavePath;

    public string FilePathForKey(string key) => files.FilePathForKey(key);

    public void Save<T>(string key, T obj) => files.Save(key, new Record<T> { Value = obj, SavedAt = App.Current.Clock.GetUtcNow().UtcDateTime });

    public T? Load<T>(string key, T? defaultValue = default) => files.Load<Record<T>>(key) is { } record ? record.Value : defaultValue;

    public void Delete(string key) => files.Delete(key);

    public void DeleteAll() => files.DeleteAll();

    sealed class Record<T>
    {
        [JsonProperty("value")]
        public T? Value { get; init; }

        [JsonProperty("savedAt")]
        public DateTime SavedAt { get; init; }
    }
}
