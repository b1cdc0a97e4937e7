using Engine;
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>
/// The event that runs in the sandbox, whatever the server offers: --ui_sandbox golden_tiles-honey_tiles names its kind and
/// the bundle of its theme. Those in which the player has come some way rest meanwhile, and keep their progress.
/// </summary>
public sealed class UISandboxEvent(LiveOpsEventKind kind, string? assetBundleId) : ILiveOpsManager
{
    public const int Id = 1;

    const double ServerSeconds = 10;

    public int[]? AbVariantsIds => null;

    /// <summary>Null when no sandbox is wanted.</summary>
    public static (LiveOpsEventKind Kind, string? AssetBundleId)? Read(string? argument)
    {
        if (argument == null) return null;
        var parts = argument.Split(UiScreenPrefabIdProvider.IdSeparator);
        return (LiveOpsEventKinds.Find(parts[0]) ?? LiveOpsEventKinds.All[0], parts.ElementAtOrDefault(1));
    }

    public Task<Shop?> LoadLiveOpsShopCatalog() => Task.FromResult<Shop?>(null);

    public async Task<EventsCurrentResponse?> LoadLiveOpsEvents()
    {
        // The server says where the bundles are.
        if (assetBundleId != null) await Task.WhenAny(SDK.GameServer.InitCallTask, Wait.Seconds(ServerSeconds).AsTask());
        var resting = LiveOpsEventKinds.All.SelectMany(it => SimpleStorage.Instance.Load<Dictionary<int, object?>>(it.Id)?.Keys.ToList() ?? []).Where(id => id != Id);
        return new() { Events = [Create(), .. resting.Select(id => new EventModel { Id = id })] };
    }

    EventModel Create()
    {
        // A 6 also switches on what a setting may switch.
        var settings = new { key = kind.Id, payload = kind.GoalSettings.ToDictionary(name => name, _ => 6) };
        var goals = new[] { ("coins", 20), ("power_up_undo", 1), ("power_up_shuffle", 2), ("booster_transform", 1) }
            .Select((prize, i) => new { target = 6 + 3 * i, rewards = new[] { new { item_type = prize.Item1, quantity = prize.Item2 } }, objective_settings = settings });
        return JSON.Deserialize<EventModel>(JSON.Serialize(new
        {
            event_id = Id,
            type_key = kind.Id,
            end_at = App.Current.Clock.GetUtcNow().AddDays(3).ToUnixTimeSeconds(),
            parameters = new { payload = new { asset_bundle_id_key = assetBundleId } },
            objectives = new[] { new { objective = new { id = Id, objective_goals = goals } } },
        }))!;
    }
}
