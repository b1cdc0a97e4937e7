using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Tells testers which installation they have before them.</summary>
public sealed class DebugInfoScreen : UIScreen<EmptyIntent>
{
    public static readonly Template<DebugInfoScreen> Template = new(screen => PopupFrame.Build(
        screen, new(960, 760), PopupFrame.Title(null, screen.title = Texts.Title()), screen.Close,
        Texts.Place(screen.text = Texts.Sentence(34), null, Anchors.Fill, new(-140, -200), new(0, -30))));

    Label title = null!;
    Label text = null!;
    [Service] readonly IGameServer gameServer = null!;
    [Service] readonly ITileGameChapterLevelManager chapterLevelManager = null!;

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        title.Text = "Debug";
        text.Text = $"""
            GS Environment:
            {gameServer.Config?.Environment}
            IDFA:
            {IDFAHelper.Get()}
            IDFV:
            {Device.Current.UniqueIdentifier}
            Install ID:
            {gameServer.InstallId}
            Chapter set ID:
            {chapterLevelManager.ChaptersConfigId}
            """;
    }
}
