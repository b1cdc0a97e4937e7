using Engine;

namespace Halvark;

/// <summary>
/// Offers the server's grants to the game, and tells the server which ones the game has consumed. What is not yet
/// confirmed survives a restart.
/// </summary>
public sealed class RewardsManager
{
    // Spelled as in the stores of the players.
    const string ConsumedIdsKey = "KVQ_RewadsManager_ConsumedIds";
    const string TransactionsKey = "KVQ_RewadsManager_RewardTransactions";

    readonly HashSet<long> confirmedIds = [];
    List<long> unreportedIds = [];
    Dictionary<long, string> rewardTransactions = [];
    bool isReporting;

    /// <summary>The game grants the reward, then calls <see cref="ConsumeRewards(UserReward)"/>.</summary>
    public event Action<UserReward>? RewardReceived;

    public void Init()
    {
        unreportedIds = PreferencesEx.GetObject<List<long>>(ConsumedIdsKey) ?? [];
        rewardTransactions = PreferencesEx.GetObject<Dictionary<long, string>>(TransactionsKey) ?? [];
        SDK.GameServer.RegisterInitCallHandler(_ => FetchRewards().Forget());
    }

    /// <summary>Offers a grant to the game, unless it was consumed already.</summary>
    public void AddReward(UserReward userReward)
    {
        // A list that was under way while a grant was confirmed still holds it.
        if (userReward.Status != 0 || unreportedIds.Contains(userReward.Id) || confirmedIds.Contains(userReward.Id)) return;
        if (!string.IsNullOrEmpty(userReward.TransactionId))
        {
            rewardTransactions[userReward.Id] = userReward.TransactionId;
            Save(TransactionsKey, rewardTransactions);
        }
        else if (rewardTransactions.TryGetValue(userReward.Id, out var transaction))
        {
            userReward.TransactionId = transaction;
        }

        RewardReceived?.Invoke(userReward);
    }

    public void ConsumeRewards(UserReward reward) => ConsumeRewards([reward.Id]);

    public void ConsumeRewards(IEnumerable<long> ids)
    {
        unreportedIds.AddRange(ids);
        Save(ConsumedIdsKey, unreportedIds);
        ReportConsumed().Forget();
    }

    async Task FetchRewards()
    {
        var response = await SDK.GameServer.Call<UnconsumedResponse>("/rewards/unconsumed", new UnconsumedRequest());
        if (!response.IsSuccessful) return;

        // One that the game cannot take does not hold back the others.
        Action<UserReward> offer = AddReward;
        foreach (var reward in response.Data!.Items) offer.SafeInvoke(reward);
        await ReportConsumed();
    }

    async Task ReportConsumed()
    {
        if (isReporting) return;
        isReporting = true;
        try
        {
            await ReportAll();
        }
        finally
        {
            isReporting = false;
        }
    }

    async Task ReportAll()
    {
        var failures = 0;
        while (unreportedIds.Count > 0)
        {
            long[] ids = [.. unreportedIds];
            await AreSaved();
            var response = await SDK.GameServer.LoggedCall<GameServerEmptyResponse>("/rewards/consume", new ConsumeCallRequest { Ids = ids });
            if (response.HttpStatusCode == 200)
            {
                failures = 0;
                Confirm(ids);
                continue;
            }

            await SDK.RetryCooldown(++failures * 10, 180);
        }
    }

    /// <summary>The server forgets what it hears of, so the player must have it for good.</summary>
    static async Task AreSaved()
    {
        while (!await App.Current.Preferences.WhenSaved()) await Wait.Seconds(1);
    }

    void Confirm(long[] ids)
    {
        confirmedIds.UnionWith(ids);
        unreportedIds.RemoveAll(ids.Contains);
        Save(ConsumedIdsKey, unreportedIds);
        foreach (var id in ids) rewardTransactions.Remove(id);
        Save(TransactionsKey, rewardTransactions);
    }

    static void Save(string key, object value)
    {
        PreferencesEx.SetObject(key, value);
        App.Current.Preferences.Save();
    }
}
