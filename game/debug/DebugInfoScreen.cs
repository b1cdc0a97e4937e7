/*
 * Shows the views of the debug models, one tab for each. The template builds the frame, the tab
 * grid, the scrolling list and a panel that blocks input; OnScreenLoaded then picks the models
 * this player may see and binds them to the tabs. Meanwhile BlockInput waits and then lifts the
 * panel.
 */
using Engine;
using Halvark.UI;
using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>The tools for testers, in tabs. Players who find the screen see a few of them.</summary>
public sealed class DebugInfoScreen : UIScreen<EmptyIntent>
{
    /// <summary>The last of ten quick taps must not hit a button here.</summary>
    const double OpenScreenBlockDuration = 1;

    public static readonly Template<DebugInfoScreen> Template = new(screen =>
    {
        var title = Texts.Title();
        title.Text = "Debug";
        var tabs = new SceneObject("Tabs") { Components = [new Grid { Columns = 5, CellSize = new(172, 104), Gap = new(6, 6) }] };
        var lines = new SceneObject("Lines")
        {
            Box = { Anchors = Anchors.FillTop },
            Components = [new Column { SizesChildren = true, Gap = new(0, 12), Align = Anchors.Top }, new FitToContent { Height = true }],
        };
        // Created with the layout, because OnScreenLoaded binds the models to it.
        screen.ListView = new(tabs, DebugLines.Tab, new(lines, DebugLines.Cell));
        var frame = PopupFrame.Build(screen, new(1000, 1700), PopupFrame.Title(null, title), screen.Close, new SceneObject("Page")
        {
            Box = { Anchors = Anchors.Fill, Size = new(-110, -170), Position = new(0, -35) },
            Components = [new Column { SizesChildren = true, Gap = new(0, 20) }],
            Children =
            [
                tabs,
                new("View")
                {
                    Components = [new Mask(), new HitArea(), new ScrollArea { Content = lines }, new LayoutSize { Flexible = new(1) }],
                    Children = [lines],
                },
            ],
        });
        // Added last so that it lies over the tabs, the lines and the close button, and catches
        // their taps.
        frame.Add(screen.blockPanel = new("Block") { Box = { Anchors = Anchors.Fill }, Components = [new HitArea()] });
        return frame;
    });

    SceneObject blockPanel = null!;
    [Service] readonly IGameServer gameServer = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly IDebugViewModel[] debugModels = null!;

    public DebugListViewWithTabs ListView { get; private set; } = null!;

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        // Not awaited: the tabs are filled while the panel still blocks.
        BlockInput().Forget();
        adManager.HideBanner();
        // Models only for debugging need the server's debug mode, and each model can also hide
        // itself. Tab names must be unique among those left, since ToDictionary throws on a
        // duplicate key.
        ListView.BindModelsToTab(debugModels
            .OrderBy(model => model.TabOrder)
            .Where(model => (!model.IsOnlyDebugMode || gameServer.DebugMode) && model.ShouldShow)
            .ToDictionary(model => model.TabName, GetView));
    }

    /// <summary>One that fails must not take the others with it: they may be what helps.</summary>
    static IReadOnlyList<IElementModel> GetView(IDebugViewModel model)
    {
        try
        {
            return model.GetView();
        }
        catch (Exception e)
        {
            // The error is logged and its message becomes the only line of that tab.
            Log.Exception(e);
            return [Lines.Text(e.Message)];
        }
    }

    async Task BlockInput()
    {
        await Wait.Seconds(OpenScreenBlockDuration);
        // The screen can be closed during the wait, and then there is no panel left to switch off.
        if (this.Exists()) blockPanel.Active = false;
    }
}
