using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Puts the bars of events where a screen wants them, in the look of the event.</summary>
public sealed class LiveOpsEventProgressBarFactory(Container container, LiveOpsEventPrefabProvider prefabProvider)
{
    /// <summary>The next event may come with a bar of its own, which takes the place of this one.</summary>
    public void CreateForMap(LiveOpsEventFacade facade, SceneObject parent)
    {
        var prefab = GetPrefab(facade);
        var bar = prefab.Create();
        bar.FillForMap(facade);
        bar.EventChanged = () =>
        {
            if (GetPrefab(facade) == prefab) return;
            bar.Object.Destroy();
            CreateForMap(facade, parent);
        };
        Place(bar, parent, default);
    }

    public LiveOpsEventProgressBar CreateForPopup(LiveOpsEventFacade facade, SceneObject parent, float width = 580, Vector2 position = default)
    {
        var bar = GetPrefab(facade).Create();
        bar.FillForPopup(facade, width);
        return Place(bar, parent, position);
    }

    ITemplate<LiveOpsEventProgressBar> GetPrefab(LiveOpsEventFacade facade) =>
        prefabProvider.GetPrefab(facade, nameof(LiveOpsEventProgressBar), LiveOpsEventProgressBar.Template);

    LiveOpsEventProgressBar Place(LiveOpsEventProgressBar bar, SceneObject parent, Vector2 position)
    {
        foreach (var component in bar.Object.Below<Component>(inactive: true)) container.Inject(component);
        bar.Object.Box.Position = position;
        parent.Add(bar.Object);
        return bar;
    }
}
