/*
 * Manages the player's place in one client-side experiment: its config, the variant drawn from it
 * and the app version noted with it. InitWithVariant loads a stored index or draws a new variant,
 * then drops the result because AreRequiredAssetsAvailable is false, and only then raises
 * VariantSelectorLoaded. The constructor clears stored state and subscribes to the server's init
 * call, whose first completion may clear the variant before it completes InitCallProcessed. The
 * config copy in SimpleStorage and the variant index in Preferences share one key, and
 * ClearCurrentVariant deletes both.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Draws the player's variant of the built-in experiment, and withdraws it when the server says so.</summary>
public sealed class ClientExperimentVariantSelector
{
    public const string ClientVariantIndexKey = "Client_Variant";
    public const string VersionWhenAbTestStartedKey = "version_when_ab_test_started";
    public const string VersionDroppedKey = "version_dropped";

    /// <summary>
    /// Equals what FindIndex returns for no match, and ElementAtOrDefault answers null for it, so a
    /// failed draw needs no check of its own.
    /// </summary>
    const int NoVariant = -1;

    readonly TaskCompletionSource<bool> initCallProcessed = new();
    readonly PreferenceValueString versionWhenAbTestStarted = new(VersionWhenAbTestStartedKey, "", forceSave: true);

    public ClientExperimentVariantSelector()
    {
        // Every experiment so far is over: nothing of an earlier run counts.
        ClearCurrentVariant();
        SDK.GameServer.InitCallCompleted += OnInitCallCompleted;
    }

    /// <summary>The variant is decided.</summary>
    public event Action? VariantSelectorLoaded;

    public static ClientExperimentVariantSelector Instance => App.Share<ClientExperimentVariantSelector>();

    /// <summary>
    /// Stays set after ClearCurrentVariant, so the experiment and variant names remain readable
    /// once the variant is gone.
    /// </summary>
    public ClientExperimentConfig? Config { get; private set; }

    public string? ExperimentName => Config?.Name;

    /// <summary>The variant in force.</summary>
    public ClientExperimentVariant? Variant { get; private set; }

    public IReadOnlyList<string?>? AllVariants => Config?.Variants.ConvertAll(variant => variant.Name);

    public int CurrentVariantIndex { get; set; }

    public string? Version => versionWhenAbTestStarted;

    /// <summary>Ends once the server had its chance to withdraw the variant.</summary>
    public Task InitCallProcessed => initCallProcessed.Task;

    // The pictures that the variants of the experiment would show are not part of this build.
    static bool AreRequiredAssetsAvailable => false;

    static Preferences Preferences => App.Current.Preferences;

    public void InitWithVariant()
    {
        if (Preferences.Has(ClientVariantIndexKey)) TryToLoadClientExperiment();
        else TryToCreateClientExperiment();
        if (!AreRequiredAssetsAvailable) DropClientExperiment();
        TriggerVariantSelectorLoaded();
    }

    public void TriggerVariantSelectorLoaded() => VariantSelectorLoaded?.Invoke();

    public void ClearCurrentVariant()
    {
        Variant = null;
        SimpleStorage.Instance.Delete(ClientVariantIndexKey);
        Preferences.Delete(ClientVariantIndexKey);
        Preferences.Save();
    }

    /// <summary>Forces a variant for testing.</summary>
    public void SetVariant(string optionName, string version)
    {
        // A missing config and an unknown name both end as NoVariant. Variant and the stored index
        // then stay as they were, while the version below is still written.
        var index = Config?.Variants.FindIndex(variant => variant.Name == optionName) ?? NoVariant;
        if (index != NoVariant)
        {
            Variant = Config!.Variants[index];
            Preferences.Set(ClientVariantIndexKey, index);
        }

        Preferences.Set(VersionWhenAbTestStartedKey, version);
        Preferences.Save();
    }

    /// <summary>Whether this player takes part.</summary>
    public static bool IsExperimentAvailable(ClientExperimentConfig? config)
    {
        if (config == null) return false;
        var installed = GetInstallTime().ToUniversalTime();
        // Both ends of the window are exclusive, and all times are compared in UTC. With a
        // duration of 48 hours, a player takes part for the first 48 hours after the install
        // unless the experiment is indefinite.
        return installed > config.AllocationStart.ToUniversalTime()
            && installed < config.AllocationEnd.ToUniversalTime()
            && (config.IsIndefinite || App.Current.Clock.GetUtcNow().UtcDateTime < installed.AddHours(config.AllocationDurationHours));
    }

    public static DateTime GetInstallTime() => SDK.Stats.InstallDate;

    /// <summary>The share of each variant in a number of draws, for testing.</summary>
    public static string? GetRandomisationStats(ClientExperimentConfig? config, int iterationsCount)
    {
        if (config == null) return null;
        var counts = new int[config.Variants.Count];
        // Probabilities that don't add up to 100 stop the loop before the first draw, which leaves
        // all counts at 0.
        for (var i = 0; i < iterationsCount && ValidateVariantProbabilities(config.Variants); i++)
        {
            var index = GetRandomVariant(config, App.Current.Random);
            if (index != NoVariant) counts[index]++;
        }

        // The cast cuts off decimals, so 333 hits in 1000 draws show as 33% and the shares may add
        // up to less than 100.
        return string.Concat(config.Variants.Select((variant, i) => $"{variant.Name} = {(int)(100f * counts[i] / iterationsCount)}% "));
    }

    internal static int GetRandomVariant(ClientExperimentConfig config, Random random)
    {
        // A whole number from 0 to 99, since NextDouble stays below 1.
        float drawn = (int)(random.NextDouble() * 100);
        var sum = 0f;
        for (var i = 0; i < config.Variants.Count; i++)
        {
            // Each variant covers a range that begins where the previous one ended. With 30 and 70
            // percent, a draw of 45 lies outside 0 to 30 and inside 30 to 100, so index 1 is
            // returned.
            var next = sum + config.Variants[i].Probability;
            if (drawn >= sum && drawn <= next) return i;
            sum = next;
        }

        return NoVariant;
    }

    /// <summary>
    /// Adds in double and rounds to float before comparing, so tiny rounding errors of fractional
    /// percentages don't fail the check.
    /// </summary>
    static bool ValidateVariantProbabilities(IEnumerable<ClientExperimentVariant> variants) =>
        (float)variants.Sum(variant => (double)variant.Probability) == 100;

    static int GetRandomVariantWithValidation(ClientExperimentConfig config)
    {
        if (ValidateVariantProbabilities(config.Variants)) return GetRandomVariant(config, App.Current.Random);
        Log.Error("Seems that your variants in sum are not equal to 100%");
        return NoVariant;
    }

    static ClientExperimentConfig? LoadClientExperimentConfig()
    {
        // A stored copy wins over the built-in resource until ClearCurrentVariant deletes it. A
        // copy without a variant list is passed over, and null entries are removed because later
        // code reads each variant's members.
        if (SimpleStorage.Instance.Load<ClientExperimentConfig>(ClientVariantIndexKey, null) is { Variants: not null } stored)
        {
            stored.Variants.RemoveAll(variant => variant == null);
            return stored;
        }

        var resource = Path.GetFileNameWithoutExtension(ClientExperimentConfig.ClientExperimentFilename);
        if (JSON.DeserializeFromResources<ClientExperimentConfig>(resource, null, optional: true) is not { } builtIn) return null;
        SimpleStorage.Instance.Save(ClientVariantIndexKey, builtIn);
        return builtIn;
    }

    void TryToCreateClientExperiment()
    {
        Config = LoadClientExperimentConfig();
        if (Config == null || !IsExperimentAvailable(Config)) return;
        CurrentVariantIndex = GetRandomVariantWithValidation(Config);
        Variant = Config.Variants.ElementAtOrDefault(CurrentVariantIndex);
        // On a later startup the drawn variant is only held in memory: no index is stored and no
        // assignment is logged, so an existing player isn't counted as newly assigned.
        if (Variant == null || !SDK.Stats.FirstStartup) return;

        Preferences.Set(ClientVariantIndexKey, CurrentVariantIndex);
        ClientSideExperimentAnalytics.LogTestAssignment(Config, Variant);
        // Assigning a changed Value also calls Preferences.Save, after the index was set above.
        versionWhenAbTestStarted.Value = SDK.Stats.AppVersion;
    }

    void TryToLoadClientExperiment()
    {
        Config = LoadClientExperimentConfig();
        if (Config == null)
        {
            ClearCurrentVariant();
            return;
        }

        var isAvailable = IsExperimentAvailable(Config);
        if (isAvailable) CurrentVariantIndex = Preferences.Get(ClientVariantIndexKey, NoVariant);
        // An index outside the list gives null instead of an exception, for example a stored 3
        // when the config has three variants.
        Variant = isAvailable ? Config.Variants.ElementAtOrDefault(CurrentVariantIndex) : null;
        if (Variant == null) Log.Error($"Variant index({CurrentVariantIndex}) not found");
        if (!isAvailable) ClearCurrentVariant();
    }

    /// <summary>
    /// The marker replaces the app version in the preference and survives, because
    /// ClearCurrentVariant doesn't touch the version key.
    /// </summary>
    void DropClientExperiment()
    {
        versionWhenAbTestStarted.Value = VersionDroppedKey;
        ClearCurrentVariant();
    }

    void OnInitCallCompleted(InitCallResponse response)
    {
        // The variant is withdrawn before the task completes, since code awaiting
        // InitCallProcessed may resume inside SetResult and must find the final state.
        if (Variant != null && (Variant.OverrideByGs || TileGameConfig.ShouldDisableClientExperiment(ExperimentName))) ClearCurrentVariant();
        // Unsubscribing keeps this to one run; a second SetResult on the same source would throw.
        SDK.GameServer.InitCallCompleted -= OnInitCallCompleted;
        initCallProcessed.SetResult(true);
    }
}
