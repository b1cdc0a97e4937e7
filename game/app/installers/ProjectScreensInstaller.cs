/*
 * Fills the tables that lead to a screen's template and binds the providers that look screens up.
 * Some templates are handed over directly; others are first registered with the app's assets by
 * Addressable or BuiltIn, which return the type name together with the key for the table. The two
 * front navigations receive UiScreenPrefabProviderFromProviders, and the other screen providers
 * bound here go only into that one, so it stands between the navigations and the separate sources.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Where the screens of all scenes find their templates after those of the scene itself.</summary>
public sealed class ProjectScreensInstaller : IInstaller
{
    public void Install(Container container)
    {
        // Handed over as templates, with no address and no registration in the assets made here.
        container.Instance(new ScreenPrefabsContainer(
            PopupTemplates.Simple,
            LevelTypePopup.Template,
            SettingsScreen.Template,
            LanguageScreen.Template,
            InviteFriendsScreen.Template,
            PPTCScreen.Template,
            UpdatePopup.Template,
            PopupSelectBooster.Template,
            PopupBoosterShop.Template,
            DailyGiftScreen.Template,
            LiveOpsCreativeScreen.Template,
            LiveOpsEventRewardsScreen.Template,
            NewDailyChallengeMessageScreen.Template,
            DailyChallengeReminderScreen.Template,
            TileShopScreenLoader.Template,
            TileShopScreen.Template,
            ShopPurchaseWaitScreen.Template,
            ShopErrorPopup.Template,
            ShopPurchase.Template,
            ShopAdRewardsScreen.Template));
        // The arguments are evaluated first, so each of these templates is registered before the
        // container that refers to it exists.
        container.Instance(new ScreenPrefabAddressContainer(
            Addressable("Screen_Splash", SplashScreen.Template),
            Addressable(AddressablesKeys.TutorialScreenMain, MainTutorialScreen.Template),
            Addressable(AddressablesKeys.TutorialScreenPowerup, PowerUpUnlockScreen.Template),
            Addressable(AddressablesKeys.SagaMapCompleteScreen, SagaMapCompleteScreen.Template),
            Addressable(AddressablesKeys.ScreenRewards, RewardsScreen.Template)));
        // Registered by address alone: it gets no entry in the table above, so a type name does
        // not lead to it there.
        App.Current.Assets.Register(AddressablesKeys.TutorialPointer, () => TutorialPointer.Template);
        container.Instance(new ScreenPrefabByIdAddressContainer());
        container.Instance(new ScreenPrefabNamesContainer(
            BuiltIn("Debug/Info", DebugInfoScreen.Template), BuiltIn("Debug/Play", DebugPlayScreen.Template), BuiltIn("Debug/PlayInfo", DebugPlayInfoScreen.Template)));
        // Four classes are bound to this same interface. OnlyInto keeps them apart: the
        // navigations get the combined provider, and the combined provider gets the three below
        // instead of itself.
        container.Single<UiScreenPrefabProviderFromProviders>().As<IUIScreenPrefabProvider>()
            .OnlyInto<TileGameFrontNavigation, DailyGiftFrontNavigation>();
        container.Single<UiScreenPrefabProviderFromAsset>().As<IUIScreenPrefabProvider>().OnlyInto<UiScreenPrefabProviderFromProviders>();
        container.Single<UiScreenPrefabProviderFromAddressables>().As<IUIScreenPrefabProvider>().OnlyInto<UiScreenPrefabProviderFromProviders>();
        container.Single<UiScreenPrefabProviderFromResources>().As<IUIScreenPrefabProvider>().OnlyInto<UiScreenPrefabProviderFromProviders>();
        container.Single<UiScreenPrefabProviderFromLiveOpsEventAssetBundles>().As<IUiScreenPrefabByIdProvider>().OnlyInto<UiScreenPrefabProviderFromProviders>();
        container.Single<UiScreenPrefabByIdProviderFromAddressables>().As<IUiScreenPrefabByIdProvider>().OnlyInto<UiScreenPrefabProviderFromProviders>();
        container.Single<UiScreenPrefabIdProvider>().Eager();
        container.Single<AdVisualsHelper>();
        container.Install(new ScreenUnloaderInstaller());
    }

    /// <summary>Loaded for its screen, and let go with it.</summary>
    static (string, AssetReference) Addressable<T>(string address, Template<T> template) where T : UIScreenWithoutIntent, new()
    {
        // The type name is both the id of the registration and the content of the reference, so
        // the two must stay equal. SplashScreen is registered at Screen_Splash with the id
        // SplashScreen, and the reference returned holds SplashScreen, not the address.
        var type = typeof(T).Name;
        App.Current.Assets.Register(address, () => template, id: type);
        return (type, new(type));
    }

    /// <summary>
    /// Registers without an id, so the name itself is the key: DebugInfoScreen gives the pair
    /// DebugInfoScreen and Debug/Info.
    /// </summary>
    static (string, string) BuiltIn<T>(string name, Template<T> template) where T : UIScreenWithoutIntent, new()
    {
        App.Current.Assets.Register(name, () => template);
        return (typeof(T).Name, name);
    }
}
