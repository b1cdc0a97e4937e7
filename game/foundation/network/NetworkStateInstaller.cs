/*
 * Binds the engine's network state and, if enabled at install time, the editor override around it.
 */
using Engine;

namespace Tiles;

public sealed class NetworkStateInstaller(EditorNetworkStateConfig editorConfig) : IInstaller
{
    public void Install(Container container)
    {
        var real = container.Single<EngineNetworkStateProvider>().As<INetworkStateProvider>();
        if (!editorConfig.IsEnabled) return;
        // The override itself needs an INetworkStateProvider, so it must receive the real one and
        // not itself.
        real.OnlyInto<EditorNetworkStateProvider>();
        container.Single<EditorNetworkStateProvider>().As<INetworkStateProvider>().With(editorConfig).NotInto<EditorNetworkStateProvider>();
    }
}
