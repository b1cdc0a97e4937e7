using Engine;

namespace Halvark.Corvel.Parlo.Maps.Core;

// In here, so that it is not taken for the logger of the whole platform.
using Halvark.Corvel.Parlo.Core.Logging;

/// <summary>Finds the scene among the assets.</summary>
public sealed class AddressableMapLoader : IMapLoader
{
    public async Task<Map> Load(string sceneAddress)
    {
        using var asset = await App.Current.Assets.Load(sceneAddress);
        try
        {
            if (asset?.Value is not SceneRecipe recipe) throw new InvalidOperationException($"There is no scene at '{sceneAddress}'.");
            App.Current.Scenes.Register(recipe);
            return await new MapLoader().Load(recipe.Name);
        }
        catch (Exception e)
        {
            Logger.LogError(e.Message);
            throw;
        }
    }
}
