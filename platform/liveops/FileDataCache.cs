using Halvark.Logging;
using Log = Engine.Log;

namespace Halvark.LiveOpsClient;

/// <summary>One object in a file of the client's own, which outlives the program.</summary>
/// <param name="name">Of the file, without ".json".</param>
/// <param name="logs">Tell of each use.</param>
/// <param name="canBeFetched">See <see cref="StorageContainer"/>.</param>
sealed class FileDataCache<T>(string name, LiveOpsLogs logs, bool canBeFetched = true) where T : class
{
    readonly ILogger logger = logs.For("Files");
    readonly StorageContainer files = new("LiveOps", canBeFetched);

    /// <summary>Null when there is none that can be read.</summary>
    public T? LoadData()
    {
        logger.Info?.Log($"Load {name}.");
        return files.Load<T>(name);
    }

    /// <summary>A failure is logged, and the file keeps its old content.</summary>
    public void CacheData(T data)
    {
        try
        {
            files.Save(name, data);
        }
        catch (Exception e)
        {
            logger.Error?.Log($"Exception during serialization to file {name}.");
            Log.Exception(e);
        }
    }
}
