using System.Text;
using Newtonsoft.Json;

namespace Engine;

/// <summary>Small values that survive the end of the program. Changes stay in memory until <see cref="Save"/>.</summary>
public sealed class Preferences
{
    readonly Files files;
    readonly string path, previous;
    readonly Dictionary<string, object> values;
    readonly List<Action> waiting = [];
    bool isChanged, isSaving;

    // Only changed in turn with the files, on another thread.
    string? unwritten;
    bool isUnreadable;

    internal Preferences(string path, Files files)
    {
        (this.path, this.files) = (path, files);
        previous = Path.ChangeExtension(path, ".previous.json");
        values = Load();
    }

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
    /// <param name="saved">Called when it is there, be it after a try that failed: for what must never be ahead of the store. The frame waits for it.</param>
    public void Save(Action? saved = null)
    {
        if (saved != null) waiting.Add(saved);
        isSaving = true;
    }

    /// <summary>Saves, and ends when the disk has it all or cannot take it for now. No frame waits for that.</summary>
    public async Task WhenSaved()
    {
        Save();
        await Wait.EndOfFrame();
        await Wait.NextFrame();
        await files.InTurn(() => { });
    }

    /// <summary>Writes if <see cref="Save"/> was called.</summary>
    internal void EndFrame()
    {
        if (isSaving) Flush();
    }

    /// <summary>Also what nobody has asked to save.</summary>
    internal void Flush()
    {
        var text = isChanged ? ToJson() : null;
        isChanged = isSaving = false;
        var isThere = false;
        var turn = files.InTurn(() => isThere = TryWrite(text));
        if (waiting.Count == 0)
        {
            turn.Forget();
            return;
        }

        // What they save must come before all that is saved from now on.
        turn.GetAwaiter().GetResult();
        if (!isThere) return;
        Action[] saved = [.. waiting];
        waiting.Clear();
        foreach (var act in saved) Handlers.Guard(act);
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
            return WholeFile.Read(file);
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
