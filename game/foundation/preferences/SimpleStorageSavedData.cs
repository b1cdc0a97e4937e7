using Halvark;

namespace Tiles;

/// <summary>One object kept as a JSON file.</summary>
public sealed class SimpleStorageSavedData<T>(string key) where T : class, new()
{
    T value = SimpleStorage.Instance.Load<T>(key, null) ?? new();

    /// <summary>Setting another object saves it. After a change inside the object call <see cref="Save"/>.</summary>
    public T Value
    {
        get => value;
        set
        {
            if (ReferenceEquals(value, this.value)) return;
            this.value = value;
            Save();
        }
    }

    public void Save() => SimpleStorage.Instance.Save(key, value);

    public void Load() => value = SimpleStorage.Instance.Load<T>(key, null) ?? new();
}
