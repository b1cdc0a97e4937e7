using Newtonsoft.Json;

namespace Halvark;

/// <summary>An event as JSON text.</summary>
/// <param name="IsLoaded">From the file of an earlier run, which may be damaged.</param>
/// <param name="IsReport">Told by the upload about itself, and not in the file.</param>
readonly record struct WaitingEvent(string Json, bool IsLoaded = false, bool IsReport = false)
{
    /// <summary>For one that is not, the server would refuse all that travels with it.</summary>
    public bool IsReadable
    {
        get
        {
            if (!IsLoaded) return true;
            try
            {
                _ = JSON.DeserializeObject(Json);
                return true;
            }
            catch (JsonException)
            {
                return false;
            }
        }
    }
}
