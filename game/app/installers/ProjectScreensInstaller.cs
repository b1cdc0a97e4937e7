using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Where the screens of all scenes find their templates after those of the scene itself.</summary>
public sealed class ProjectScreensInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Instance(new ScreenPrefabsContainer(
            SplashScreen.Template, PopupTemplates.Simple, SettingsScreen.Template, LanguageScreen.Template, InviteFriendsScreen.Template,
            DebugInfoScreen.Template));
        container.Single<AdVisualsHelper>();
        container.Instance(new ScreenPrefabAddressContainer());
        container.Instance(new ScreenPrefabByIdAddressContainer());
        container.Single<UiScreenPrefabProviderFromProviders>().As<IUIScreenPrefabProvider>()
            .OnlyInto<TileGameFrontNavigation, DailyGiftFrontNavigation>();
        container.Single<UiScreenPrefabProviderFromAsset>().As<IUIScreenPrefabProvider>().OnlyInto<UiScreenPrefabProviderFromProviders>();
        container.Single<UiScreenPrefabProviderFromAddressables>().As<IUIScreenPrefabProvider>().OnlyInto<UiScreenPrefabProviderFromProviders>();
        container.Single<UiScreenPrefabByIdProviderFromAddressables>().As<IUiScreenPrefabByIdProvider>().OnlyInto<UiScreenPrefabProviderFromProviders>();
        container.Single<UiScreenPrefabIdProvider>().Eager();
        container.Install(new ScreenUnloaderInstaller());
    }
}
