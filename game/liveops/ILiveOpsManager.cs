using Halvark.LiveOpsClient;

namespace Tiles;

public interface ILiveOpsManager
{
    /// <summary>The tests that the player takes part in; null until the server has told.</summary>
    int[]? AbVariantsIds { get; }

    /// <summary>Null when neither the server nor an earlier answer has a catalogue.</summary>
    Task<Shop?> LoadLiveOpsShopCatalog();

    Task<EventsCurrentResponse?> LoadLiveOpsEvents();
}
