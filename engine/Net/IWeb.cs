/*
 * Sends web requests and tells the kind of connection, where a phone network also counts as
 * online.
 */
namespace Engine;

public interface IWeb
{
    WebCall Send(WebRequest request);

    Connection Connection { get; }

    bool IsOnline => Connection != Connection.None;
}
