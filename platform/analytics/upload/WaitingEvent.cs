using Newtonsoft.Json;

namespace Halvark;

/// <summary>An event as JSON text.</summary>
/// <param name="IsLoaded">From the file of an earlier run, which may be damaged.</param>
/// <param name="IsReport">Told by the upload about itself, and not in the file.</param>
readonly record struct WaitingEvent(string Json, bool IsLoaded = false, bool IsReport = false)
{
    /// <summary>Null for what cannot be read: the server would refuse all that travels with it.</summary>
    public int? Id
    {
        get
        {
            try
            {
                return (int?)JSON.DeserializeObject(Json)["id"] ?? 0;
            }
            catch (Exception e) when (e is JsonException or ArgumentException or FormatException or OverflowException)
            {
                return null;
            }
        }
    }
}
