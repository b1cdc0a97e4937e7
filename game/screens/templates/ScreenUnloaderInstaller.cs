/*
 * Binds one unloader for general use and two that go only into it. NotInto keeps the first from
 * being handed itself, which would be a circular dependency.
 */
using Engine;

namespace Tiles;

public sealed class ScreenUnloaderInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<ScreenUnloaderFromUnloaders>().As<IScreenUnloader>().NotInto<ScreenUnloaderFromUnloaders>();
        container.Single<ScreenUnloaderFromScreenPrefabAddressContainer>().As<IScreenUnloader>().OnlyInto<ScreenUnloaderFromUnloaders>();
        container.Single<ScreenUnloaderFromScreenPrefabByIdAddressContainer>().As<IScreenUnloader>().OnlyInto<ScreenUnloaderFromUnloaders>();
    }
}
