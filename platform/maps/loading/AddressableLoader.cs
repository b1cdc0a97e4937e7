using Engine;

namespace Halvark.Corvel.Parlo.Maps;

// In here, so that it is not taken for the logger of the whole platform.
using Halvark.Corvel.Parlo.Core.Logging;

/// <summary>Holds an asset while its map object is shown, so that what is hidden takes no memory.</summary>
public abstract class AddressableLoader : Component
{
    Asset? handle;

    protected abstract string Reference { get; }

    protected sealed override void OnEnabled() => Run(Load);

    protected sealed override void OnDisabled()
    {
        Clear();
        handle?.Dispose();
        handle = null;
    }

    /// <summary>False: it is of another kind.</summary>
    protected abstract bool Show(object asset);

    protected abstract void Clear();

    async Task Load(CancellationToken cancellation)
    {
        var loaded = await App.Current.Assets.Load(Reference);
        if (cancellation.IsCancellationRequested)
        {
            // Hidden meanwhile. When it is shown again, another load is under way.
            loaded?.Dispose();
            return;
        }

        handle = loaded;
        if (loaded == null || !Show(loaded.Value)) Logger.LogError($"Failed to load {Reference}");
    }
}
