using Engine;
using Halvark.Logging;
using Log = Engine.Log;

namespace Halvark.LiveOpsClient;

/// <summary>One object in a file of the client's own, which outlives the program.</summary>
sealed class FileDataCache<T>(string fileName, LiveOpsLogs logs) where T : class
{
    readonly ILogger logger = logs.For("Files");
    readonly Files files = App.Current.Files;
    readonly string path = Path.Combine(App.Current.Files.DataFolder, "LiveOps", fileName);

    /// <summary>Null when there is none that can be read.</summary>
    public T? LoadData()
    {
        logger.Info?.Log($"Load {fileName}.");
        return JSON.DeserializeFromFile<T>(path);
    }

    /// <summary>A failure is logged, and the file keeps its old content.</summary>
    public void CacheData(T data) => Store(data).Forget();

    async Task Store(T data)
    {
        try
        {
            var text = JSON.Serialize(data);
            await files.InTurn(() => files.Write(path, text));
        }
        catch (Exception e)
        {
            logger.Error?.Log($"Exception during serialization to file {fileName}.");
            Log.Exception(e);
        }
    }
}
