using Engine;
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>Shows the popups that the server has sent, one at each opportunity.</summary>
public sealed class LiveOpsCreativesQueue : IOverlayFlow
{
    const string BlockReason = "creative_show";

    /// <summary>In which the next level appears there.</summary>
    const double SecondsForMap = 0.5;

    readonly LiveOps liveOps;
    readonly NavigationContainer navigationContainer;
    readonly CommonBlock allTilesBlock;
    LiveOpsCreativeScreen? currentScreen;
    bool applinkActivated;

    public LiveOpsCreativesQueue(LiveOps liveOps, NavigationContainer navigationContainer, Blocks blocks)
    {
        (this.liveOps, this.navigationContainer) = (liveOps, navigationContainer);
        allTilesBlock = blocks.TileInputBlocks.AllTilesBlock;
        liveOps.AppLinkInvoked += OnAppLinkInvoked;
    }

    public event Action<Creative>? CreativeOpen;

    /// <summary>May put a popup off to a later opportunity.</summary>
    public event Func<Creative, bool>? BeforeCreativeOpen;

    /// <summary>The popup that is shown; null while there is none.</summary>
    public Creative? OpenCreative { get; private set; }

    public int Order => 4;

    /// <summary>On the map: at once after another popup, else after a look at it.</summary>
    public async Task DisplayFlow()
    {
        if (liveOps.Creatives is [_, ..] && !BackdropKeeper.IsWaiting(navigationContainer.SceneNavigation)) await Wait.Seconds(SecondsForMap);
        await TryShowCreative();
    }

    /// <summary>Ends when the player has closed the popup, at once when there is none.</summary>
    public async Task TryShowCreative()
    {
        using var hold = allTilesBlock.Hold(BlockReason);
        if (OpenCreative != null || liveOps.Creatives is not [var creative, ..] || navigationContainer.SceneNavigation is not { Stack.Count: > 0 } navigation) return;
        if (BeforeCreativeOpen?.Invoke(creative) == false) return;
        OpenCreative = creative;
        creative.Closed += OnClosed;
        try
        {
            currentScreen = navigation.Push<LiveOpsCreativeScreen, LiveOpsScreenIntent>(new() { Creative = creative });
            CreativeOpen?.Invoke(creative);
            await currentScreen.CloseTask;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            creative.Close();
        }
        finally
        {
            creative.Closed -= OnClosed;
            (currentScreen, OpenCreative, applinkActivated) = (null, null, false);
        }
    }

    /// <summary>Out of sight while the shop's own screens lie over it.</summary>
    public void HideOpenCreative() => currentScreen?.HidePopup();

    void OnClosed() => currentScreen?.CreativeClosed(applinkActivated);

    void OnAppLinkInvoked(string text)
    {
        var link = new LinkParser(text);
        if (link.Action == LinkAction.OpenUrl) applinkActivated = WebLink.Open(link.Payload?.GetValueOrDefault("url"));
        OpenCreative?.Close();
    }
}
