/*
 * Answers whether an interstitial may be shown now. ShouldShow asks the rules, then, if the loader
 * says the check is enabled, asks the model through Ask, and logs both answers with the decision.
 * Ask collects the features, runs the loaded model and turns any failure into null, which lets the
 * rules decide. Init must run first, as the loader is idle until then.
 */
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>
/// Decides on interstitials. The rules are always asked; where the settings name a model that knows when players mind an
/// advert least, its answer holds over theirs.
/// </summary>
sealed class MLAdCheckInterstitialController(AdManager adManager, InterstitialRules rules)
{
    /// <summary>
    /// The chance must lie above it: 0.995 shows the advert, 0.99 does not.
    /// </summary>
    const float Threshold = 0.99f;
    const string Faulty = "Faulty";

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads", "ML");
    readonly MLAdCheckConfigLoader loader = new(adManager);

    public void Init()
    {
        // The loader looks at the settings as soon as it starts, so they are set up before it.
        adManager.ConfigManager.Init();
        loader.Init();
    }

    public bool ShouldShow(AdOpportunity opportunity)
    {
        var isAllowed = rules.Allow(opportunity);
        var answer = loader.Enabled ? Ask(opportunity) : null;
        // If the rules say no and the model yes, the advert is shown; without an answer the no
        // stands.
        var decision = answer ?? isAllowed;
        adManager.Analytics.LogEvent("Ad_Call_Decision_Interstitial", new(About(opportunity))
        {
            ["decision_source"] = answer == null ? "gs" : "ml",
            ["ad_check_show_ad"] = isAllowed,
            ["ad_check_ml_ml_result"] = loader.Enabled ? answer?.ToString() ?? Faulty : null,
            ["show_ad_decision"] = decision,
        });
        return decision;
    }

    /// <summary>Null when there is no valid answer.</summary>
    bool? Ask(AdOpportunity opportunity)
    {
        // Filled step by step, so after a failure the event still holds what was known up to then.
        var payload = About(opportunity);
        payload["ml_bundle_id"] = loader.Bundle?.Id;
        bool? answer = null;
        try
        {
            var bundle = loader.Bundle ?? throw new InvalidOperationException("Model is not downloaded");
            if (opportunity.AdUnit == null) throw new InvalidOperationException("No ad to decide on");
            var client = ClientFeatures.Collect(adManager, opportunity);
            payload["client_features"] = client;

            // What the device knows is newer than what the server knew.
            var features = new Dictionary<string, object?>(client);
            // TryAdd keeps the device's value: a server's "Cpm" becomes "cpm" and is dropped, as
            // that key exists even when its value is null.
            foreach (var (name, value) in bundle.Config.UserData ?? []) features.TryAdd(name.ToLowerInvariant(), value);

            var begin = Environment.TickCount64;
            var outputs = bundle.Model.Run(features);
            payload["model_latency"] = (double)(Environment.TickCount64 - begin);
            payload["prediction"] = outputs;
            payload["ad_unit_loaded"] = opportunity.AdUnit.IsLoaded;
            // Only the first output counts. Long outputs arrive here as int; another type, or no
            // output at all, counts as yes.
            answer = outputs.Values.FirstOrDefault() switch
            {
                float chance => chance > Threshold,
                int number => number == 1,
                _ => true,
            };
            logger.Info?.Log($"Inference result: {answer}");
        }
        catch (Exception e)
        {
            logger.Warning?.Log($"Exception during inference: {e.Message}");
            payload["error"] = e.Message;
        }

        payload["ml_result"] = answer?.ToString() ?? Faulty;
        adManager.Analytics.LogEvent("Ad_Check_ML", payload);
        return answer;
    }

    /// <summary>
    /// A new dictionary for each call, because both callers add keys of their own.
    /// </summary>
    Dictionary<string, object?> About(AdOpportunity opportunity) => new()
    {
        ["funnel_id"] = opportunity.AdUnit?.FunnelId,
        ["ad_opportunity_id"] = opportunity.Id,
        ["placement_id"] = opportunity.Placement,
        ["count"] = adManager.Stats.Runtime(AdFormat.Interstitial).OpportunityCount,
    };
}
