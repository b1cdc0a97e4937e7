using Engine;
using Halvark;

namespace Tiles;

/// <summary>Gives every analytics session an id of its own.</summary>
public sealed class SessionHelper(IIdProvider idProvider) : IInitializable, IDisposable
{
    public string? CurrentSessionGuid { get; set; }

    public void Initialize()
    {
        // The platform began the first session before anyone could listen.
        StartSession();
        SDK.Analytics.SessionStarted += StartSession;
    }

    public void Dispose() => SDK.Analytics.SessionStarted -= StartSession;

    void StartSession() => CurrentSessionGuid = idProvider.GetId();
}
