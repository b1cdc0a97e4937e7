/*
 * Finds the template of an event screen from an id such as "type-bundle". The id is split into its
 * two pieces, the event type and the screen's class name are checked, and only then is the bundle
 * asked for the template. Each failure is logged and returns null.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Takes the screens of a themed event out of its bundle. The id holds the type of the event and the bundle.</summary>
public sealed class UiScreenPrefabProviderFromLiveOpsEventAssetBundles(AssetBundleObjectProvider assetBundleObjectProvider) : IUiScreenPrefabByIdProvider
{
    /// <summary>
    /// Neither piece may contain this character: a third piece makes the id invalid.
    /// </summary>
    const char IdSeparator = '-';

    static readonly string[] Screens = ["LiveOpsEventIntroOverlayScreen", "LiveOpsEventConfirmationScreen", "LiveOpsEventProgressionScreen"];

    public ITemplate<TScreen>? GetPrefabFor<TScreen>(string id) where TScreen : UIScreenWithoutIntent
    {
        if (string.IsNullOrWhiteSpace(id))
        {
            Log.Error($"Trying to show screen: {typeof(TScreen).FullName} but its id is null or empty.");
            return null;
        }

        // Empty pieces are dropped, so "-bundle" gives one piece and is refused.
        var pieces = id.Split(IdSeparator, StringSplitOptions.RemoveEmptyEntries);
        if (pieces is not [var eventType, var assetBundleId])
        {
            Log.Warning($"Decomposed id does not have correct length, actual length = {pieces.Length}");
            return null;
        }

        // The class name doubles as the asset's name in the bundle, so renaming a screen class
        // breaks the lookup.
        var screen = typeof(TScreen).Name;
        if (LiveOpsEventKinds.Find(eventType) == null || !Screens.Contains(screen))
        {
            Log.Error($"screenIdLookup does not have prefab associated with id: {eventType}{IdSeparator}{screen}");
            return null;
        }

        var template = assetBundleObjectProvider.GetAssetBundleObject<ITemplate<TScreen>>(assetBundleId, screen);
        // The exception is logged, not thrown; the caller gets the null.
        if (template == null) Log.Exception(new InvalidDataException($"Corrupted assetBundle detected! eventType: {eventType}, assetBundleId: {assetBundleId}, screenType: {screen}"));
        return template;
    }
}
