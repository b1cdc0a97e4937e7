/*
 * Passes player values to the native Liftoff and InMobi plugins, as far as the settings name them.
 * Server values come with the settings themselves, while client values are only named there and
 * are read from the ad statistics. SetSignals sends both groups and ClearSignals empties both
 * plugins. Each call runs in its own Guard.
 */
using System.Globalization;
using Engine;
using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

/// <summary>Tells Liftoff and InMobi of the player what the settings ask for.</summary>
sealed class PublisherSignals(AdManager adManager)
{
    /// <summary>
    /// When there is no instance, the calls to it are skipped.
    /// </summary>
    readonly Plugin? liftoff = Plugins.Call<Plugin>("com.halvark.liftoff.LiftoffPublisherSignals", "getInstance");
    readonly Plugin? inMobi = Plugins.Call<Plugin>("com.halvark.inmobi.InMobiPublisherSignals", "getInstance");

    public void SetSignals()
    {
        // Without settings nothing is sent, and signals set earlier stay until ClearSignals.
        if (adManager.Config?.PublisherSignals is not { } settings) return;
        SetLiftoff(settings.Liftoff);
        SetInMobi(settings.InMobi);
    }

    public void ClearSignals()
    {
        Guard(() => liftoff?.Call("clearAll"));
        Guard(() => inMobi?.Call("clearAll"));
    }

    void SetLiftoff(PublisherSignalsSettings.Signals? signals)
    {
        if (signals?.Server?.GetValueOrDefault("ltv_normalised_360") is { } value)
            Guard(() => liftoff?.Call("setLast30DaysUserPltvUsd", Number(value)));
    }

    void SetInMobi(PublisherSignalsSettings.Signals? signals)
    {
        Server("acquisition_source", "ua_type", value => Convert.ToString(value.Value, CultureInfo.InvariantCulture));
        // Turns a price for a thousand impressions into one for a single impression: 5 becomes
        // 0.005.
        Server("avg_cpm_last_10_inter", "abp_10_int", value => Number(value) / 1000);
        Server("avg_cpm_last_10_rv", "abp_10_rew", value => Number(value) / 1000);
        Client("session_depth_inter", "s_dep_int", AdFormat.Interstitial);
        Client("session_depth_rv", "s_dep_rew", AdFormat.RewardedVideo);

        void Server(string name, string signal, Func<JValue, object?> convert)
        {
            // The conversion runs inside the guard, so text that is no number is logged and the
            // next signal is still sent.
            if (signals?.Server?.GetValueOrDefault(name) is { } value) Guard(() => inMobi?.Call("set", signal, convert(value)));
        }

        void Client(string name, string signal, AdFormat format)
        {
            // Here the setting is just a switch. The value is the show count of the format at the
            // time of the call.
            if (signals?.Client?.Contains(name) == true) Guard(() => inMobi?.Call("set", signal, adManager.Stats.Runtime(format).ShowCount));
        }
    }

    /// <summary>
    /// The invariant culture reads the text "2.5" as 2.5 on any device. A null value gives 0.
    /// </summary>
    static double Number(JValue value) => Convert.ToDouble(value.Value, CultureInfo.InvariantCulture);

    /// <summary>One bad value does not keep the others back.</summary>
    static void Guard(Action set)
    {
        try
        {
            set();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}
