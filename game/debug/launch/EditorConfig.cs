using System.Globalization;
using Engine;
using Halvark;

namespace Tiles;

/// <summary>What a developer wants of one run of the game, said in launch arguments.</summary>
public sealed class EditorConfig
{
    /// <summary>Begins anew.</summary>
    public bool ClearSaveOnPlay { get; } = Has("clear_save");

    /// <summary>The levels before it are won; 0 when the player goes on where he was.</summary>
    public int StartFromLevel { get; } = int.TryParse(CommandLine.Get("start_from_level"), NumberStyles.None, CultureInfo.InvariantCulture, out var level) ? level : 0;

    /// <summary>The power-ups are locked again, and explained when they open.</summary>
    public bool ResetPowerupTutorials { get; } = Has("reset_powerups");

    /// <summary>Timed events begin with their intros.</summary>
    public bool ResetLiveOpsEvents { get; } = Has("reset_events");

    /// <summary>Levels that are entered from the map give way to the built-in one of this kind, see <see cref="LevelTypeVariation"/>.</summary>
    public string? CustomLevelType { get; } = CommandLine.Get("level_type");

    /// <summary>What a daily gift holds that comes at the start, by inventory id.</summary>
    public IReadOnlyDictionary<string, int> DailyGiftPayload { get; } = GetItems("daily_gift");

    public string ShopRewardSource { get; } = CommandLine.Get("shop_reward_source") ?? Tiles.ShopRewards.PurchaseSource;

    /// <summary>Shown at the start as if they had just been bought, or earned with an advert. The player does not get them.</summary>
    public IReadOnlyList<UserReward> ShopRewards =>
    [
        .. GetItems("shop_rewards").Select(item => new UserReward
        {
            Source = ShopRewardSource,
            Reward = new() { RewardType = InventoryHelper.InventoryIdToRewardType(item.Key), Quantity = item.Value },
        }),
    ];

    /// <summary>The choice of boosters comes with the map, after what the shop hands out.</summary>
    public bool LaunchWithBoostersPopup { get; } = Has("boosters_popup");

    public EditorNetworkStateConfig EditorNetworkStateConfig { get; } = CommandLine.Get("network") switch
    {
        "on" => new() { IsEnabled = true, NetworkStateOverride = NetworkState.Connected },
        "off" => new() { IsEnabled = true, NetworkStateOverride = NetworkState.NotConnected },
        _ => new(),
    };

    /// <summary>The program opens the sandbox with this event; null for the game itself.</summary>
    public (LiveOpsEventKind Kind, string? AssetBundleId)? UISandbox { get; } = UISandboxEvent.Read(CommandLine.Get("ui_sandbox"));

    /// <summary>To be called before anything reads the player's progress.</summary>
    public void ChangeSave()
    {
        if (ClearSaveOnPlay)
        {
            App.Current.Preferences.DeleteAll();
            SimpleStorage.Instance.DeleteAll();
        }

        if (StartFromLevel > 0) WinAllBefore(StartFromLevel);
        foreach (var type in ResetPowerupTutorials ? PowerUpConstants.PowerUps : []) PowerUpUnlocker.Forget(type);
        foreach (var kind in ResetLiveOpsEvents ? LiveOpsEventKinds.All : []) LiveOpsEventUnlocker.Forget(kind.Id);
        if (UISandbox is { } sandbox) LiveOpsEventUnlocker.Remember(sandbox.Kind.Id, UISandboxEvent.Id);
    }

    /// <summary>The remote settings are not there yet, so that the power-ups are those that come with the built-in ones.</summary>
    static void WinAllBefore(int level)
    {
        _ = new Records { MaxLevelNumberWon = level - 1, LastLevelUnlockShown = level };
        var unlockers = new PowerUpUnlockersConfig();
        foreach (var type in PowerUpConstants.PowerUps.Where(type => unlockers.GetUnlocker(type).Level < level)) PowerUpUnlocker.Remember(type);
    }

    /// <summary>Reads "powerup_undo=2,coins=50". What is no item is left out.</summary>
    static Dictionary<string, int> GetItems(string argument) => (CommandLine.Get(argument) ?? "").Split(',').Select(item => item.Split('='))
        .Where(item => item.Length == 2 && InventoryHelper.InventoryIdToRewardType(item[0]) != null && int.TryParse(item[1], NumberStyles.None, CultureInfo.InvariantCulture, out _))
        .DistinctBy(item => item[0]).ToDictionary(item => item[0], item => int.Parse(item[1], CultureInfo.InvariantCulture));

    static bool Has(string argument) => CommandLine.Get(argument) != null;
}
