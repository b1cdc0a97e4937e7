namespace Tiles;

/// <summary>The objects of the lasting scene that services are bound to.</summary>
public sealed record ProjectSceneObjects(
    TileGameApplication Application,
    TileGameFrontNavigation FrontNavigation,
    DailyGiftFrontNavigation DailyGiftNavigation,
    TileGameSoundManager SoundManager,
    SoundsContainer Sounds,
    TrackController Music,
    TransitionView Transitions);
