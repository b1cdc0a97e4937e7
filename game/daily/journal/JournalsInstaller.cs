using Engine;

namespace Tiles;

/// <summary>The journal of places. It lives as long as the application, since places are finished in the scene of the board.</summary>
public sealed class JournalsInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<TileGameCategorySetManager>().As<TileGameCategorySetManager, IInitializable>().Eager();
        container.Single<PolaroidRecordsProvider>();
        container.Single<JournalPlaces>();
        container.Single<CategoryAssetProvider>().With(TileGameCategoryBundle.BuiltIn);
        container.Single<JournalUnseenStateHandler>().Eager();
    }
}
