using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>A popup of a timed event, in the look of its theme if it has one.</summary>
public abstract class LiveOpsEventPopup<TIntent> : UIScreen<TIntent> where TIntent : LiveOpsEventIntent
{
    [Service] readonly LiveOpsEventFacade[] facades = null!;

    /// <summary>Out of the bundle of a theme.</summary>
    public LiveOpsEventLook? Theme { get; init; }

    protected LiveOpsEventLook Look => Theme ?? Facade.Kind.Look;

    protected LiveOpsEventFacade Facade { get; private set; } = null!;

    protected Label Title { get; } = Texts.Title();

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        Facade = facades.Single(it => it.EventType == Intent.Id);
        Title.Text = Facade.Kind.Text("title");
        var frame = Object.Get<PopupFrame>()!;
        frame.UseRibbon(Look.Ribbon, Look.RibbonLine);
        if (Look.Crown != null) frame.AddCrown(Look.Crown);
    }
}
