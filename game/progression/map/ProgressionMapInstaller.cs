/*
 * Registers a finished map in the container, along with the types that work on it, some of them
 * under interfaces as well.
 */
using Engine;

namespace Tiles;

/// <summary>The map of a scene, and what moves it on.</summary>
public sealed class ProgressionMapInstaller(ProgressionMap map) : IInstaller
{
    public void Install(Container container)
    {
        container.Instance(map);
        // The view is taken from the map, so whoever asks for it or for the overlay flows gets the
        // one in the scene.
        container.Instance(map.LockedChapterView).As<LockedChapterView, IOverlayFlow>();
        container.Single<MapPresenter>().As<MapPresenter, IDisposable>();
        container.Single<MapShowSpeed>();
        container.Single<MapUnlockChainSequences>();
        container.Single<MapLevelUnlockers>().As<MapLevelUnlockers, IOverlayFlow>();
        container.Single<MapLevelUnlocker>().As<IMapLevelUnlocker>();
        container.Single<MapLevelUnlockerFast>().As<IMapLevelUnlocker>();
        container.Single<ChapterCompletedFlow>();
        container.Single<TilesUnlockedOverlayFlow>();
    }
}
