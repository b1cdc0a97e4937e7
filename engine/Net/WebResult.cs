namespace Engine;

public enum WebResult
{
    Success,
    ConnectionError,

    /// <summary>An HTTP status of 400 and above.</summary>
    ProtocolError,
    DataError,
}
