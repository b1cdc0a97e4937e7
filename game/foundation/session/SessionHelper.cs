using Engine;
using Halvark;

namespace Tiles;

/// <summary>Gives every analytics session an id of its own.</summary>
public sealed class SessionHelper(IIdProvider idProvider) : IInitializable, IDisposable
{
    /// <summary>Null until the first session starts.</summary>
    public string? CurrentSessionGuid { get; set; }

    public void Initialize() => SDK.Analytics.SessionStarted += StartSession;

    public void Dispose() => SDK.Analytics.SessionStarted -= StartSession;

    void StartSession() => CurrentSessionGuid = idProvider.GetId();
}
