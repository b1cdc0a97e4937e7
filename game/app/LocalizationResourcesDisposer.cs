using Engine;

namespace Tiles;

/// <summary>Lets go of the old language once all texts show the new one.</summary>
public sealed class LocalizationResourcesDisposer(Language language) : IInitializable
{
    public void Initialize() => language.Changed += language.ClearCache;
}
