namespace Halvark;

public interface IAdjustManager : IAttribution
{
    /// <summary>The service's id of this installation. It never comes while the service has not been started.</summary>
    Task<string> GetId();
}
