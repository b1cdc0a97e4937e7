using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Puts the bars of events where a screen wants them.</summary>
public sealed class LiveOpsEventProgressBarFactory(Container container)
{
    public LiveOpsEventProgressBar CreateForMap(LiveOpsEventFacade facade, SceneObject parent) => Place(LiveOpsEventProgressBar.ForMap(facade), parent, default);

    public LiveOpsEventProgressBar CreateForPopup(LiveOpsEventFacade facade, SceneObject parent, float width = 580, Vector2 position = default) =>
        Place(LiveOpsEventProgressBar.ForPopup(facade, width), parent, position);

    LiveOpsEventProgressBar Place(LiveOpsEventProgressBar bar, SceneObject parent, Vector2 position)
    {
        foreach (var component in bar.Object.Below<Component>(inactive: true)) container.Inject(component);
        bar.Object.Box.Position = position;
        parent.Add(bar.Object);
        return bar;
    }
}
