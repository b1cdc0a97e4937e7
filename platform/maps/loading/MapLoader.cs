/*
 * Opens a scene beside the others and returns the first Map below its root, even an inactive one;
 * without any it throws.
 */
using Engine;

namespace Halvark.Corvel.Parlo.Maps.Core;

/// <summary>Finds the scene by its name.</summary>
public sealed class MapLoader : IMapLoader
{
    public async Task<Map> Load(string sceneAddress)
    {
        var scene = await App.Current.Scenes.Load(sceneAddress, beside: true);
        return scene.Root.Below<Map>(inactive: true).FirstOrDefault()
            ?? throw new InvalidOperationException($"Failed to load {scene.Name}; no map component was found.");
    }
}
