namespace Halvark.Corvel.Parlo.Maps.Core;

/// <summary>Opens the scene of a map beside those that are open.</summary>
public interface IMapLoader
{
    Task<Map> Load(string sceneAddress);
}
