using Engine;

namespace Halvark;

/// <summary>The places for JSON files, by how long they are kept.</summary>
public sealed class Storage
{
    const string LastCheckKey = "KVQ_Storage_LastTimeChecked";

    readonly SimpleStorage fetched = new(canBeFetched: true);
    readonly StorageContainer session = new("SessionStorage");
    readonly StorageContainer daily = new("DailyStorage");

    /// <summary>Kept until deleted.</summary>
    public static SimpleStorage Lifetime => SimpleStorage.Instance;

    /// <summary>The same for what the servers can send again; see <see cref="StorageContainer"/>. Each value has its place in one of the two.</summary>
    public static SimpleStorage Fetched => App.Share<Storage>().fetched;

    /// <summary>Emptied when a new session starts.</summary>
    public static StorageContainer Session => App.Share<Storage>().session;

    /// <summary>Emptied when the local date changes.</summary>
    public static StorageContainer Daily => App.Share<Storage>().daily;

    /// <summary>Watches the date from now on.</summary>
    public static void Init() => WatchDate().Forget();

    static async Task WatchDate()
    {
        var clock = App.Current.Clock;
        var lastDate = clock.ToLocal(PreferencesEx.GetDateTime(LastCheckKey)).Date;
        while (true)
        {
            var today = clock.LocalNow.Date;
            if (today != lastDate) Daily.DeleteAll();
            lastDate = today;
            PreferencesEx.SetDateTime(LastCheckKey, clock.GetUtcNow().UtcDateTime);
            await Wait.Seconds(1);
        }
    }
}
