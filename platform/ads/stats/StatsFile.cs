using Engine;

namespace Halvark.Ads;

/// <summary>A record of statistics that outlives the run. A copy with ".temp" behind its name stays beside the file.</summary>
sealed class StatsFile<T> where T : class, new()
{
    const string Content = "The statistics of adverts";

    readonly string path;
    readonly OftenSavedFile file, copy;

    public StatsFile(string name)
    {
        path = Path.Combine(App.Current.Files.DataFolder, "AdStats", name);
        (file, copy) = (new(path, Content), new(path + ".temp", Content));
    }

    public T Load() => JSON.DeserializeFromFile<T>(path) ?? new();

    public void Save(T stats)
    {
        var text = JSON.Serialize(stats);
        copy.Save(text);
        file.Save(text);
    }
}
