using System.Text;

namespace Engine;

public sealed record WebAnswer(WebResult Result, int Status, byte[] Bytes, string? Error)
{
    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>What a server sent, with the result that its status means.</summary>
    public static WebAnswer Received(int status, byte[] bytes) =>
        status < 400 ? new(WebResult.Success, status, bytes, null) : new(WebResult.ProtocolError, status, bytes, $"HTTP status {status}");

    public static WebAnswer Received(int status, string text) => Received(status, Encoding.UTF8.GetBytes(text));

    /// <summary>No answer came.</summary>
    public static WebAnswer None(string error) => new(WebResult.ConnectionError, 0, [], error);
}
