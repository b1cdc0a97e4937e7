using Engine;
using Halvark.Logging;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>
/// Objects to JSON text and back, in files and built-in resources too. Of a stored text that does not fit, the part that
/// does is read; a broken one gives the default.
/// </summary>
public static class JSON
{
    /// <summary>Text stays text, though it looks like a date, and lists from JSON replace those of the constructor.</summary>
    static readonly JsonSerializerSettings Settings = new()
    {
        DateParseHandling = DateParseHandling.None,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
    };

    static ILogger Logger => LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag);

    public static T? Deserialize<T>(string json) => JsonConvert.DeserializeObject<T>(json, Settings);

    /// <summary>The object that the text holds, its values as they were written.</summary>
    public static JObject DeserializeObject(string json) =>
        Deserialize<JObject>(json) ?? throw new JsonException("The text holds no JSON object.");

    public static T? DeserializeWithExplicitDefaultValue<T>(string? json, T? defaultValue) =>
        string.IsNullOrEmpty(json) ? defaultValue : Read(() => json, $"string {json}", defaultValue);

    /// <summary>Nothing can be read out of the file. One that holds something else than it should is not damaged.</summary>
    internal static bool IsDamaged(string filePath)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(App.Current.Files.Read(filePath) ?? ""));
            if (!reader.Read()) throw new JsonException("The file is empty.");
            while (reader.Read()) { }
            if (reader.Depth > 0) throw new JsonException("The file has no end.");
            return false;
        }
        catch (JsonException e)
        {
            Logger.Error?.Log($"Failed to deserialize json file \"{filePath}\"");
            Log.Exception(e);
            return true;
        }
    }

    public static T? DeserializeFromFile<T>(string filePath, T? defaultValue = default) =>
        File.Exists(filePath) ? Read(() => App.Current.Files.Read(filePath) ?? "", $"file \"{filePath}\"", defaultValue) : defaultValue;

    /// <summary>Reads a built-in text. A missing one is an error unless it is optional.</summary>
    public static T? DeserializeFromResources<T>(string path, T? defaultValue = default, bool optional = false)
    {
        if (App.Current.Content.Text(path) is { } text) return Read(() => text, $"resource \"{path}\"", defaultValue);
        if (!optional) Logger.Error?.Log($"Failed to deserialize json resource \"{path}\". Resource does not exist");
        return defaultValue;
    }

    public static string Serialize(object? o, bool pretty = false) =>
        JsonConvert.SerializeObject(o, pretty ? Formatting.Indented : Formatting.None, Settings);

    /// <summary>After a failure at any moment the file holds its old or its new content.</summary>
    public static void SerializeToFile(string filePath, object? o) => App.Current.Files.Write(filePath, Serialize(o));

    /// <summary>As safe as <see cref="SerializeToFile"/>, and only the game can read the file.</summary>
    public static void SerializeToEncryptedFile(string filePath, object? o) =>
        App.Current.Files.Write(filePath, FileEncryption.Current.Encrypt(Serialize(o)));

    public static string ReadEncryptedFile(string filePath) => FileEncryption.Current.Decrypt(File.ReadAllBytes(filePath));

    public static T? DeserializeFromEncryptedFile<T>(string filePath, T? defaultValue = default) =>
        File.Exists(filePath) ? Read(() => ReadEncryptedFile(filePath), $"encrypted file \"{filePath}\"", defaultValue) : defaultValue;

    /// <summary>A tree that was read before, as an object.</summary>
    public static T? Convert<T>(JToken tree) => tree.ToObject<T>(JsonSerializer.Create(Settings));

    /// <summary>The text without the members and entries that are of another type than they should be.</summary>
    internal static T? DeserializeWhatFits<T>(string json, T? defaultValue)
    {
        try
        {
            var serializer = JsonSerializer.Create(Settings);
            serializer.Error += (_, e) => e.ErrorContext.Handled = true;
            using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };

            // Half a text is a broken one, and so is one that goes on after its end. Only this way of reading notices.
            var tree = JToken.Load(reader);
            while (reader.Read()) { }
            return tree.ToObject<T>(serializer) ?? defaultValue;
        }
        catch (Exception)
        {
            return defaultValue;
        }
    }

    static T? Read<T>(Func<string> read, string source, T? defaultValue)
    {
        var text = "";
        try
        {
            text = read();
            return Deserialize<T>(text);
        }
        catch (Exception e)
        {
            Logger.Error?.Log($"Failed to deserialize json {source}");
            Log.Exception(e);
            return DeserializeWhatFits(text, defaultValue);
        }
    }
}
