namespace Engine;

/// <summary>Fills the scene's root and answers the bindings of its services.</summary>
public sealed record SceneRecipe(string Name, Func<Scene, IInstaller> Build);
