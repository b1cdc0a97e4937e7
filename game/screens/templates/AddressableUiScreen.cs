using Halvark.UI;

namespace Tiles;

/// <summary>A screen whose template was loaded on demand and is let go with it.</summary>
public abstract class AddressableUiScreen<TIntent> : UIScreen<TIntent> where TIntent : class
{
    IScreenUnloader? screenUnloader;

    public bool UnloadOnDestroy { get; init; } = true;

    protected IAddressablesManager AddressablesManager { get; private set; } = null!;

    public void Inject(IScreenUnloader screenUnloader, IAddressablesManager addressablesManager) =>
        (this.screenUnloader, AddressablesManager) = (screenUnloader, addressablesManager);

    protected override void OnDestroyed()
    {
        if (UnloadOnDestroy) screenUnloader?.UnloadScreen(GetType().Name, (Intent as UiScreenPrefabWithIdIntent)?.Id);
    }
}
