namespace Halvark.Ads;

public interface IRemoteConfigProxy
{
    event Action? Updated;

    /// <summary>Ends with the first answer of the server.</summary>
    Task FetchingTask { get; }

    /// <summary>A new object each time, or null when there are no settings.</summary>
    AdsConfig? AdsConfig { get; }
}
