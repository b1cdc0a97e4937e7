using Engine;

namespace Tiles;

/// <summary>The places that are part of the game.</summary>
public sealed record ThemeAssetsContainer(IReadOnlyList<ThemeAsset> FallbackThemeAssets, ITemplate<ThemeBackground> DefaultThemeBackgroundPrefab);
