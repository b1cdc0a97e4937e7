using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>Where the player came from, as an attribution service last told.</summary>
public interface IAttribution
{
    string MediaSource { get; }

    string Campaign { get; }

    JObject? RawAttributionData { get; }
}
