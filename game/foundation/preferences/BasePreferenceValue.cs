using Engine;

namespace Tiles;

/// <summary>
/// One persisted value. It is read once; whoever holds another object for the same key does not see its changes.
/// </summary>
public abstract class BasePreferenceValue<T>
{
    T value;

    /// <param name="key">The preference.</param>
    /// <param name="defaultValue">The value while the preference does not exist.</param>
    /// <param name="forceSave">Whether the default is written at once.</param>
    protected BasePreferenceValue(string key, T defaultValue, bool forceSave)
    {
        Key = key;
        value = GetPreferenceValue(defaultValue);
        if (!forceSave || Preferences.Has(key)) return;
        SetPreferenceValue(value);
        Preferences.Save();
    }

    /// <summary>Raised after a changed value was written.</summary>
    public event Action<T>? OnValueChanged;

    public string Key { get; }

    public T Value
    {
        get => value;
        set
        {
            if (AreEqual(value, this.value)) return;
            this.value = value;
            SetPreferenceValue(value);
            Preferences.Save();
            OnValueChanged?.Invoke(value);
        }
    }

    protected Preferences Preferences { get; } = App.Current.Preferences;

    public override string ToString() => value?.ToString() ?? "";

    protected abstract T GetPreferenceValue(T defaultValue);

    protected abstract void SetPreferenceValue(T value);

    protected virtual bool AreEqual(T a, T b) => EqualityComparer<T>.Default.Equals(a, b);
}
