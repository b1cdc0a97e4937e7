using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>A downloaded bundle, shared by the popups that are in it and gone with the last of them.</summary>
sealed class LiveOpsFile(Bundle bundle)
{
    int users;

    public event Action? Unloaded;

    public Task<ITemplate<LiveOpsPopupComponent>?> LoadAsync(string popupName) => bundle.Load<ITemplate<LiveOpsPopupComponent>>(popupName);

    public void Use() => users++;

    public void Release()
    {
        if (--users > 0) return;
        bundle.Close(keepObjects: false);
        Unloaded?.Invoke();
    }
}
