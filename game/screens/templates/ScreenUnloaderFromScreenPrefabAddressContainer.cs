/*
 * Unloads a screen's template by its class name; the id is ignored, and unlisted names do nothing.
 */
namespace Tiles;

public sealed class ScreenUnloaderFromScreenPrefabAddressContainer(ScreenPrefabAddressContainer container, IAddressablesManager addressablesManager)
    : IScreenUnloader
{
    public void UnloadScreen(string typeName, string? id)
    {
        if (container.Get(typeName) is { } reference) addressablesManager.UnloadAsset(reference);
    }
}
