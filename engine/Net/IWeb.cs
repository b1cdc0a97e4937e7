namespace Engine;

public interface IWeb
{
    WebCall Send(WebRequest request);

    bool IsOnline { get; }
}
