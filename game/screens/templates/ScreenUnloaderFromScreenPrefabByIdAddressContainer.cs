/*
 * Unloads the template of a themed screen. Without an id the container finds nothing, and nothing
 * is unloaded.
 */
namespace Tiles;

public sealed class ScreenUnloaderFromScreenPrefabByIdAddressContainer(
    ScreenPrefabByIdAddressContainer container, IAddressablesManager addressablesManager) : IScreenUnloader
{
    public void UnloadScreen(string typeName, string? id)
    {
        if (container.Get(id ?? "", typeName) is { } reference) addressablesManager.UnloadAsset(reference);
    }
}
