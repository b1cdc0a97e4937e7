using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>All levels are won: offers random ones. The screen closes with true when the player wants them.</summary>
public sealed class SagaMapCompleteScreen : UIScreen<EmptyIntent>
{
    public static readonly Template<SagaMapCompleteScreen> Template = new(screen => PopupFrame.Build(
        screen,
        new(960, 700),
        PopupFrame.Title("saga_map_complete/title"),
        screen.Close,
        new("Description")
        {
            Box = { Anchors = Anchors.Top, Size = new(760, 250), Position = new(0, -150) },
            Components = [Texts.Sentence(46), screen.popupDescriptionLocalize = new()],
        },
        Pieces.TextButton(ButtonStyle.Green, new(560, 160), 60, "saga_map_complete/play_random", screen.OnPlayRandomClicked).At(Anchors.Bottom, 0, 90)));

    [Service] readonly INetworkStateProvider networkStateProvider = null!;
    LocalisedLabel popupDescriptionLocalize = null!;

    public override void OnClose()
    {
        base.OnClose();
        TileGameAnalytics.LogAllLevelsCompletedScreenInteraction(CloseTaskResult);
    }

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        popupDescriptionLocalize.Term = networkStateProvider.IsConnected
            ? "result_screen_win/last_level_description"
            : "result_screen_win/last_level_description/no_internet";
    }

    void OnPlayRandomClicked()
    {
        CloseTaskResult = true;
        Close();
    }
}
