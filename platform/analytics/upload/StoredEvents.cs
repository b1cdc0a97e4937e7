/*
 * Keeps a BinaryQueue on disk in step with the events EventUpload has in memory. Load comes first
 * and opens the queue; Add then appends at the end and Remove takes from the front, both through
 * Change, which times the work and turns a fault into a report. There is no lock, so calls must
 * come one after the other. Reports are made on the calling thread, and the receiver has to bring
 * them to its own.
 */
using System.Globalization;

namespace Halvark;

/// <summary>
/// The file of the events that wait for the server. Once it is loaded, it is used beside the frames only. After a fault it is given up
/// until the next start: the events are in memory, too.
/// </summary>
sealed class StoredEvents(string path, byte formatVersion, Action<string, Dictionary<string, object?>> report)
{
    public const string Loaded = "BinaryQueueLoaded";

    const long SlowMilliseconds = 100;

    /// <summary>
    /// Null before Load and after a fault; Change then does nothing.
    /// </summary>
    BinaryQueue? queue;

    /// <summary>As JSON texts, which may be damaged.</summary>
    public List<string> Load()
    {
        var start = Environment.TickCount64;
        var events = new List<string>();
        try
        {
            queue = new(path);
            queue.Initialize();
            queue.ForEach(element => events.Add(Read(element)));
            report(Loaded, new()
            {
                ["time"] = Text(Environment.TickCount64 - start),
                ["count"] = Text(events.Count),
                ["debug_data"] = queue.InitialDebugData,
            });
        }
        catch (Exception e)
        {
            report("Analytics_LoadQueue_Exception", Describe(e));
            // Drops what was read before the fault, so that the list matches the empty or absent
            // queue.
            events.Clear();
            // The content itself is broken here, so the file is deleted and an empty queue takes
            // its place. It is set up through Change, so a second fault is reported and given up
            // as well.
            if (e is InvalidDataException or EndOfStreamException)
            {
                GiveUp();
                queue = new(path);
                Change(fresh => fresh.Initialize());
            }
            else
            {
                // It cannot be opened now. What it holds may still be good.
                queue = null;
            }
        }

        return events;
    }

    public void Add(string json) => Change(queue => queue.Add(ToElement(json)));

    /// <summary>
    /// Counts elements from the oldest on. The caller leaves out its reports, which were never
    /// stored.
    /// </summary>
    public void Remove(int count) => Change(queue => queue.Dequeue(count));

    void Change(Action<BinaryQueue> change)
    {
        if (queue == null) return;
        var start = Environment.TickCount64;
        try
        {
            change(queue);
        }
        catch (Exception e)
        {
            // Describe reads the queue's debug data, so it must run before GiveUp sets the queue
            // to null.
            report("Analytics_SaveQueue_Exception", Describe(e));
            GiveUp();
        }

        var time = Environment.TickCount64 - start;
        // Exactly 100 ms is not reported, 101 is.
        if (time > SlowMilliseconds) report("Analytics_SaveQueue_TooMuchTime", new() { ["ms"] = Text(time) });
    }

    void GiveUp()
    {
        try
        {
            queue?.Delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The next start will try to read it.
        }

        queue = null;
    }

    Dictionary<string, object?> Describe(Exception e) => new()
    {
        ["exception"] = e.GetType().Name,
        ["exception_message"] = e.Message,
        ["stack_trace"] = e.StackTrace,
        ["debug_data"] = queue?.GetDebugData() ?? "",
        ["debug_data_dequeue"] = queue?.DequeueDebugData ?? "",
        ["debug_data_init"] = queue?.InitialDebugData ?? "",
        ["bq_version"] = "8",
    };

    /// <summary>
    /// The version byte comes first, then the text with its length ahead: "{}" in version 7 becomes
    /// the bytes 7, 2, 123, 125.
    /// </summary>
    byte[] ToElement(string json)
    {
        var element = new MemoryStream();
        using var writer = new BinaryWriter(element);
        writer.Write(formatVersion);
        writer.Write(json);
        return element.ToArray();
    }

    string Read(ReadOnlyMemory<byte> element)
    {
        try
        {
            using var reader = new BinaryReader(new MemoryStream(element.ToArray()));
            var version = reader.ReadByte();
            return version >= formatVersion ? reader.ReadString() : JSON.Serialize(OldStat.Read(reader, version));
        }
        catch (Exception e) when (e is IOException or FormatException or ArgumentException)
        {
            // A damaged element still gives a text. Without it the list would be shorter than the
            // queue, and Remove would take the wrong elements.
            return "";
        }
    }

    static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
}
