namespace Halvark;

/// <summary>What the game asks of Adjust.</summary>
public interface IAdjust
{
    /// <summary>Goes with everything that is sent.</summary>
    void AddGlobalParameter(string name, string value);

    void Initialise(AdjustSettings settings);

    /// <summary>The service's id of this installation, once it has one.</summary>
    Task<string> GetDeviceId();

    void SetPushToken(string token);

    void TrackEvent(AdjustEvent e);

    /// <param name="placement">The format of the advertisement.</param>
    void TrackAdRevenue(string source, string network, string unit, string placement, double revenue, string currency);
}
