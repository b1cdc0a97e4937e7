/*
 * Extends the remote config provider so that its settings are validated with repairs, once after
 * construction and again after each update.
 */
namespace Tiles;

/// <summary>Repairs the settings whenever they were read.</summary>
public sealed class ValidatableConfigProviderFromRemoteConfig<T> : ConfigProviderFromRemoteConfig<T>
    where T : class, IValidatableConfig, new()
{
    /// <summary>
    /// The base constructor runs first, so Config must be filled by the time it is validated.
    /// </summary>
    public ValidatableConfigProviderFromRemoteConfig(string id, bool isAutomaticUpdateEnabled, IRemoteConfig remoteConfig)
        : base(id, isAutomaticUpdateEnabled, remoteConfig) => Config.Validate(dryRun: false);

    protected override void UpdateConfigInternal()
    {
        // The base call comes first, so that validation sees the newly read settings and not the
        // previous ones.
        base.UpdateConfigInternal();
        Config.Validate(dryRun: false);
    }
}
