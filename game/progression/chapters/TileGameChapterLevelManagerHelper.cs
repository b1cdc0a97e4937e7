/*
 * Links the player's records and the server's answer to the chapter level manager. When the
 * variant selector has loaded, the stored configuration is taken into use; when the init call is
 * answered, the address of the configuration to download is set. Update then passes on the current
 * download limit and starts the download, which gets nowhere while no address is set and no
 * configuration has been downloaded.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Tells the chapter level manager what to download, and how far ahead of the player.</summary>
public sealed class TileGameChapterLevelManagerHelper
{
    const string ChapterSetConfigName = "chapter_set";

    readonly Records records;
    readonly ITileGameChapterLevelManager chapterLevelManager;
    readonly IGameServer gameServer;

    public TileGameChapterLevelManagerHelper(Records records, ITileGameChapterLevelManager chapterLevelManager, IGameServer gameServer)
    {
        this.records = records;
        this.chapterLevelManager = chapterLevelManager;
        this.gameServer = gameServer;
        ClientExperimentVariantSelector.Instance.VariantSelectorLoaded += ResolveConfig;
        gameServer.RegisterInitCallHandler(HandleInitCall);
    }

    /// <summary>
    /// With 30 levels won and 20 needed ahead, packs that begin by level 50 are fetched. The sum is
    /// made in long and saturated, because a wrapped negative limit would leave out every pack.
    /// </summary>
    public int DownloadTillLevelNumber =>
        TileGameConfig.EnablePlayEveryLevel ? int.MaxValue : int.CreateSaturating((long)records.MaxLevelNumberWon + TileGameConfig.MinLevelNeeded);

    /// <summary>
    /// Also true while there is no configuration, since no level exists then.
    /// </summary>
    public bool AllLevelsPassed => !chapterLevelManager.DoesLevelExist(records.MaxMapLevelUnlocked);

    public Task Update()
    {
        // Set before each update, as the player may have won levels since the last one.
        chapterLevelManager.DownloadTillLevelNumber = DownloadTillLevelNumber;
        return chapterLevelManager.Update();
    }

    void ResolveConfig()
    {
        // Unsubscribes first, so the configuration is resolved once.
        ClientExperimentVariantSelector.Instance.VariantSelectorLoaded -= ResolveConfig;
        chapterLevelManager.ResolveCurrentConfig();
    }

    void HandleInitCall(InitCallResponse response)
    {
        gameServer.UnregisterInitCallHandler(HandleInitCall);
        SetChaptersConfigUrl(response).Forget();
    }

    async Task SetChaptersConfigUrl(InitCallResponse response)
    {
        // The address is read only after the selector has processed the init call.
        await ClientExperimentVariantSelector.Instance.InitCallProcessed;
        if (response.ConfigUrl(ChapterSetConfigName) is { } url) chapterLevelManager.ChaptersConfigUrl = url;
        else Log.Error("There is no chapter set config in InitCallResponse.");
    }
}
