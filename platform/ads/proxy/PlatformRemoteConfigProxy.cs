using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

sealed class PlatformRemoteConfigProxy : IRemoteConfigProxy
{
    public event Action? Updated
    {
        add => SDK.RemoteConfig.Updated += value;
        remove => SDK.RemoteConfig.Updated -= value;
    }

    public Task FetchingTask => SDK.RemoteConfig.FetchingTask;

    public AdsConfig? AdsConfig => SDK.RemoteConfig.Get<AdsConfig>(AdsConfig.RemoteConfigKey) ?? WhatFits();

    /// <summary>One bad value must not lift all the rules that spare the player.</summary>
    static AdsConfig? WhatFits() =>
        SDK.RemoteConfig.Get<JObject>(AdsConfig.RemoteConfigKey) is { } settings ? JSON.DeserializeWhatFits<AdsConfig>(settings.ToString(), null) : null;
}
