/*
 * Describes each kind of event in one row, from its id and unlock level to its look and analytics
 * names. LiveOpsEventsInstaller goes through All and calls the Install of each row with that row
 * itself, which builds the container of the kind. Static fields are initialized from top to
 * bottom, so All has to stay below the rows, or it would hold nulls.
 */
using Engine;

namespace Tiles;

/// <summary>The kinds of timed events. A new one needs a row here, and its texts.</summary>
public static class LiveOpsEventKinds
{
    /// <summary>
    /// The id is part of storage keys such as "golden_tiles_rewards_pending" and of text terms such
    /// as "events/golden_tiles/title". With another id, the stored progress and the texts would no
    /// longer be found. Its mechanics are added inside the container of the kind.
    /// </summary>
    public static readonly LiveOpsEventKind GoldenTiles = new("golden_tiles")
    {
        Name = "Golden Tiles",
        Install = (container, kind) => LiveOpsEventsInstaller.InstallKind<GoldenTileFacade, GoldenTilesRewards, GoldenTilesAnalytics>(
            container, kind, inside => inside.Single<GoldenTilesMechanics>().As<GoldenTilesMechanics, IInitializable, IDisposable>()),
        UnlockLevel = config => config.GoldenTilesUnlockLevel,
        GoalSettings = ["confirmation_popup_enabled", "min_amount_golden_tiles", "max_amount_golden_tiles"],
        Look = new(Sprite.Svg("art/icons/goldtile", 160, 160)),
        IsConfirmationThemed = true,
        Sound = "gold",
        IntroScreenName = "Golden_Tiles_Introduction_Popup",
        ProgressionScreenName = "Golden_Tiles_Progression_Popup",
        ConfirmationScreenName = "Golden_Tiles_Warning",
        CollectedKey = "tiles_collected",
        GameKeys = ("golden_tiles_total", ["golden_tiles_total", "golden_tiles_collected", "golden_tiles_degraded", "golden_tiles_remaining"]),
    };

    /// <summary>
    /// Passes no rules of its own to InstallKind. The look replaces only the foreground and the
    /// arriving picture; the rest comes from the defaults of LiveOpsEventLook.
    /// </summary>
    public static readonly LiveOpsEventKind LevelExpress = new("level_express")
    {
        Name = "Level Express",
        Install = (container, kind) => LiveOpsEventsInstaller.InstallKind<LevelExpressFacade, LevelExpressRewards, LevelExpressAnalytics>(container, kind),
        UnlockLevel = config => config.LevelExpressUnlockLevel,
        GoalSettings = ["confirmation_popup_enabled", "progression_popup"],
        Look = new(Sprite.Svg("art/icons/train", 160, 160))
        {
            Foreground = new(Sprite.Svg("art/scenery/rails", 640, 360), 380, new(0, -130)),
            Arriving = new(Sprite.Svg("art/parts/express", 480, 520), 450, new(0, 10)),
        },
        IsConfirmationThemed = false,
        Sound = "train",
        IntroScreenName = "Level_Express_Introduction_Popup",
        ProgressionScreenName = "Level_Express_Progression_Popup",
        ConfirmationScreenName = "Level_Express_Warning",
        CollectedKey = "levels_completed",
        GameKeys = ("levels_total", ["levels_completed", "levels_total", "levels_remaining"]),
    };

    /// <summary>Of two kinds that the server sends together, only the first is offered.</summary>
    public static readonly IReadOnlyList<LiveOpsEventKind> All = [GoldenTiles, LevelExpress];

    /// <summary>
    /// Compares exactly, including case: "Level_Express" finds nothing. Null for an unknown or
    /// missing id.
    /// </summary>
    public static LiveOpsEventKind? Find(string? id) => All.FirstOrDefault(kind => kind.Id == id);
}
