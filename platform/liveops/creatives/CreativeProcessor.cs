using Halvark.Logging;

namespace Halvark.LiveOpsClient;

/// <summary>Downloads what the server describes and makes popups of it.</summary>
sealed class CreativeProcessor(LiveOps liveOps, LiveOpsLogs logs)
{
    readonly ILogger logger = logs.For("Creative");
    readonly LiveOpsFileDownloader downloader = new(logs);

    /// <summary>Null, with a line in the log, when its bundle cannot be had.</summary>
    public async Task<Creative?> DownloadCreativeModelAsync(CreativeModel model, ILayoutInteractivity interactivity)
    {
        if (await downloader.DownloadFileAsync(model.DownloadFileModel) is { } file) return new(model, file, interactivity, liveOps, logs);
        logger.Error?.Log($"Failed to download creative {model.InternalName}");
        return null;
    }
}
