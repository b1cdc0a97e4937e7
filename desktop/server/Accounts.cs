using Engine;
using Halvark;
using Newtonsoft.Json;

namespace Desktop;

/// <summary>All accounts, kept in one file that only its owner can read.</summary>
sealed class Accounts
{
    /// <summary>Those of players stay far below; other programs on this machine may ask for any number.</summary>
    const int MaxLength = 4_000_000;

    readonly Files files;
    readonly string path;
    readonly List<Account> all;
    long lastGrant;

    public Accounts(Files files)
    {
        this.files = files;
        path = Path.Combine(files.DataFolder, "server", "accounts.json");
        all = Load();
        lastGrant = all.SelectMany(account => account.Grants.Select(grant => grant.Id).Concat(account.Purchases.Values.SelectMany(ids => ids))).DefaultIfEmpty().Max();
    }

    public Account? ByToken(string token) => all.Find(account => account.Token == token);

    /// <summary>The account of an installation, made at its first call.</summary>
    public Account Install(string installId)
    {
        if (all.Find(account => account.InstallId == installId) is { } known) return known;
        var made = new Account { InstallId = installId, PublicId = NewId(), Token = NewId() };
        all.Add(made);
        Save();
        return made;
    }

    /// <summary>To be saved together with the reason for it.</summary>
    public UserReward Grant(Account account, Reward reward, string source = "support", Dictionary<string, object?>? metadata = null)
    {
        var grant = new UserReward { Id = ++lastGrant, Reward = reward, Source = source, Metadata = metadata };
        account.Grants.Add(grant);
        return grant;
    }

    public void Consume(Account account, IReadOnlyCollection<long> ids)
    {
        if (account.Grants.RemoveAll(grant => ids.Contains(grant.Id)) > 0) Save();
    }

    /// <summary>No token opens an account any longer.</summary>
    public void Forget()
    {
        all.Clear();
        Save();
    }

    List<Account> Load()
    {
        try
        {
            var stored = files.Read(path) is { } text ? JsonConvert.DeserializeObject<List<Account?>>(text) : null;
            return [.. stored?.OfType<Account>().Where(account => account is { Token.Length: > 0, Grants: not null, Intents: not null, Purchases: not null }) ?? []];
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            // The game then installs itself anew.
            return [];
        }
    }

    /// <summary>What finds no room is refused, and forgotten.</summary>
    public void Save()
    {
        var text = JsonConvert.SerializeObject(all);
        if (text.Length > MaxLength)
        {
            all.Clear();
            all.AddRange(Load());
            throw new Refusal(1001, "There is no room for this.");
        }

        try
        {
            files.Write(path, text);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // On a disk that takes nothing the accounts last as long as the program.
        }
    }

    static string NewId() => Guid.NewGuid().ToString("N");
}
