using System.Text;
using Engine;

namespace Halvark;

/// <summary>Counts events by name over the life of the installation, in a file of its own.</summary>
public sealed class EventCounter
{
    const byte Version = 1;

    readonly string path = Path.Combine(App.Current.Files.DataFolder, "kvq_analytics_event_counts");
    readonly OftenSavedFile file;
    readonly Dictionary<string, int> counts = [];
    readonly bool takesNewNames;

    public EventCounter()
    {
        file = new(path, "The counts of events");

        // An older installation that begins to count now has missed the start of most events: it counts only what it is told.
        takesNewNames = SDK.Stats.AppVersion == SDK.Stats.PrevAppVersion;
        if (File.Exists(path))
        {
            try
            {
                using var reader = new BinaryReader(App.Current.Files.Read(path, File.OpenRead)!);
                _ = reader.ReadByte();
                takesNewNames = reader.ReadBoolean();
                var names = new List<string>();
                for (var left = reader.ReadInt32(); left > 0; left--) names.Add(reader.ReadString());
                foreach (var name in names) counts[name] = reader.ReadInt32();
                return;
            }
            catch (Exception e)
            {
                Log.Error($"The counts of events cannot be read and begin anew: {e.Message}");
                counts.Clear();
                SetAside();
            }
        }

        // Later runs do not know any more whether this one came with an update.
        Store();
    }

    public void IncrementCount(string eventName)
    {
        if (TryGetEventCount(eventName, out var count) || takesNewNames) SetEventCount(eventName, count + 1);
    }

    public bool TryGetEventCount(string eventName, out int count) => counts.TryGetValue(eventName, out count);

    public void SetEventCount(string eventName, int count)
    {
        counts[eventName] = count;
        Store();
    }

    void Store() => file.Save(ToBytes());

    byte[] ToBytes()
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes, Encoding.UTF8);
        writer.Write(Version);
        writer.Write(takesNewNames);
        writer.Write(counts.Count);
        foreach (var name in counts.Keys) writer.Write(name);
        foreach (var count in counts.Values) writer.Write(count);
        return bytes.ToArray();
    }

    /// <summary>Keeps the bad file for whoever can repair it.</summary>
    void SetAside()
    {
        try
        {
            File.Move(path, path + ".damaged", overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // It is written over.
        }
    }
}
