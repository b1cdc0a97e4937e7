using Engine;

namespace Halvark.Ads;

/// <summary>A record of statistics that outlives the run. It is written beside the frames: players tap while it changes.</summary>
sealed class StatsFile<T>(string name) where T : class, new()
{
    readonly Files files = App.Current.Files;
    readonly string path = Path.Combine(App.Current.Files.DataFolder, "AdStats", name);
    string? unsaved;
    bool hasFailed;

    public T Load() => JSON.DeserializeFromFile<T>(path) ?? new();

    public void Save(T stats)
    {
        unsaved = JSON.Serialize(stats);
        BackgroundWork.Shared.Do(Write);
    }

    /// <summary>Writes only the last of many changes. A copy with ".temp" behind its name stays beside the file.</summary>
    void Write()
    {
        if (Interlocked.Exchange(ref unsaved, null) is not { } text) return;
        try
        {
            files.Write(path + ".temp", text);
            files.Write(path, text);
            hasFailed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed) Log.Error($"The statistics of adverts cannot be saved for now: {e.Message}");
            hasFailed = true;
        }
    }
}
