namespace Halvark.Ads;

/// <summary>The advertising id.</summary>
public interface IIDFAProxy
{
    event Action? Updated;

    Task<string?> Get();

    string Status();

    /// <summary>Asks the player where the system wants it.</summary>
    Task RequestAuthorization();
}
