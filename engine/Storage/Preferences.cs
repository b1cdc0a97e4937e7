using System.Runtime.CompilerServices;
using System.Text;
using Newtonsoft.Json;

namespace Engine;

/// <summary>Small values that survive the end of the program. Changes stay in memory until <see cref="Save"/>.</summary>
public sealed class Preferences
{
    const double SecondsToNextTry = 10;

    /// <summary>A disk that needs longer takes nothing for now.</summary>
    const double LongestWait = 10;

    readonly Files files;
    readonly string path, previous;
    readonly Dictionary<string, object> values;
    bool isChanged, isSaving, isTryingAgain;
    Action? next;
    TaskCompletionSource<Task<bool>>? handedOver;

    /// <summary>The last that was handed to the disk, and whether it got there.</summary>
    StrongBox<string?> text = new();
    Task<bool> turn = Task.FromResult(true);

    // Only changed in turn with the files, on another thread.
    string? unwritten;
    bool isUnreadable;

    internal Preferences(string path, Files files)
    {
        (this.path, this.files) = (path, files);
        previous = Path.ChangeExtension(path, ".previous.json");
        values = Load();
    }

    /// <summary>In a way that the disk has not been told of.</summary>
    internal bool AreChanged => isChanged || isSaving;

    public int Get(string key, int fallback) => Get<int>(key) ?? fallback;

    public float Get(string key, float fallback) => Get<float>(key) ?? fallback;

    public string? Get(string key, string? fallback) => values.GetValueOrDefault(key) as string ?? fallback;

    public void Set(string key, int value) => Change(key, value);

    public void Set(string key, float value) => Change(key, value);

    public void Set(string key, string value) => Change(key, value);

    public bool Has(string key) => values.ContainsKey(key);

    public void Delete(string key) => isChanged |= values.Remove(key);

    public void DeleteAll()
    {
        isChanged |= values.Count > 0;
        values.Clear();
    }

    /// <summary>Hands the whole store to the disk at the end of the frame; see <see cref="Files.InTurn"/>.</summary>
    /// <param name="next">Saves what must never be there without the store, nor after what is saved later.</param>
    public void Save(Action? next = null)
    {
        this.next += next;
        isSaving = true;
    }

    /// <summary>Saves, and ends when the disk has all of it, or with false when it cannot take it for now. No frame waits for that.</summary>
    public async Task<bool> WhenSaved(double longestWait = LongestWait)
    {
        Save();
        var saved = await (handedOver ??= new()).Task;
        return await Task.WhenAny(saved, Wait.Seconds(longestWait).AsTask()) == saved && await saved;
    }

    /// <summary>
    /// In turn with the files: what was saved later must not be there without these values, so they get another try, and it
    /// an exception when that fails.
    /// </summary>
    public void CatchUp()
    {
        if (!TryWrite(null)) throw new IOException("The preferences come first.");
    }

    /// <summary>Writes if <see cref="Save"/> was called.</summary>
    internal void EndFrame()
    {
        if (isSaving) Flush();
    }

    /// <summary>Also what nobody has asked to save.</summary>
    internal void Flush()
    {
        HandOver(isChanged ? ToJson() : null);
        isChanged = isSaving = false;
        (var behind, next) = (next, null);
        behind.Raise();
        (var told, handedOver) = (handedOver, null);
        // Who waits, waits for what was just saved behind the store, too.
        if (told != null && behind != null) HandOver(null);
        told?.SetResult(turn);
    }

    void HandOver(string? newest)
    {
        // On a slow disk the last values still wait. With nothing else behind them the newest take their place.
        if (!turn.IsCompleted && files.IsLast(turn) && (newest == null || Interlocked.Exchange(ref text.Value, newest) != null)) return;
        var mine = text = new(newest);
        turn = files.InTurn(() => TryWrite(Interlocked.Exchange(ref mine.Value, null)));
        TryAgainAfter(turn).Forget();
    }

    async Task TryAgainAfter(Task<bool> turn)
    {
        if (await turn || isTryingAgain) return;
        isTryingAgain = true;
        await Wait.Seconds(SecondsToNextTry);
        isTryingAgain = false;
        Save();
    }

    /// <summary>Null: nothing is new, but an earlier text may still have to be written.</summary>
    bool TryWrite(string? text)
    {
        var hasFailed = unwritten != null;
        unwritten = text ?? unwritten;
        if (unwritten == null) return true;
        try
        {
            if (isUnreadable) SetAside();
            WholeFile.Write(path, Encoding.UTF8.GetBytes(unwritten), previous);
            unwritten = null;
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed) Log.Error($"The preferences cannot be saved for now: {e.Message}");
            return false;
        }
    }

    T? Get<T>(string key) where T : struct => values.GetValueOrDefault(key) is T value ? value : null;

    void Change(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value)) return;
        values[key] = value;
        isChanged = true;
    }

    /// <summary>The file of the last save; when that is damaged, or was just being replaced, the one before.</summary>
    Dictionary<string, object> Load()
    {
        foreach (var file in (string[])[path, previous])
        {
            try
            {
                if (ReadText(file) is { } text) return FlatJson.Read(text, Value);
            }
            catch (JsonException e)
            {
                Log.Error($"The preferences in {Path.GetFileName(file)} are damaged: {e.Message}");
                if (file != path) continue;
                isUnreadable = true;
                try
                {
                    SetAside();
                }
                catch (Exception notNow) when (notNow is IOException or UnauthorizedAccessException)
                {
                    // Tried again before anything is written over it.
                }
            }
        }

        return [];
    }

    static string? ReadText(string file)
    {
        try
        {
            return WholeFile.Read(file, File.ReadAllText);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new StartFailure($"The saved progress cannot be read. Close what may use it, then try again. ({e.Message})");
        }
    }

    /// <summary>Keeps what could not be read, for whoever can repair it.</summary>
    void SetAside()
    {
        var (folder, name) = (Path.GetDirectoryName(path)!, Path.GetFileNameWithoutExtension(path));
        for (var i = 1; isUnreadable; i++)
        {
            var aside = Path.Combine(folder, $"{name}.damaged-{i}.json");
            if (Path.Exists(aside)) continue;
            File.Move(path, aside);
            isUnreadable = false;
        }
    }

    string ToJson()
    {
        var text = new StringWriter();
        using var writer = new JsonTextWriter(text) { Formatting = Formatting.Indented, FloatFormatHandling = FloatFormatHandling.Symbol };
        writer.WriteStartObject();
        foreach (var (key, value) in values)
        {
            writer.WritePropertyName(key);
            writer.WriteValue(value);
        }

        writer.WriteEndObject();
        return text.ToString();
    }

    /// <summary>Null, which skips the value, for what is never saved.</summary>
    static object? Value(JsonReader reader)
    {
        switch (reader.Value)
        {
            case long and >= int.MinValue and <= int.MaxValue and var number:
                return (int)number;
            case double number:
                return (float)number;
            case string text:
                return text;
            default:
                Log.Error($"The preference {reader.Path} is damaged and left out.");
                return null;
        }
    }
}
