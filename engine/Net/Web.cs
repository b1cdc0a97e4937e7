namespace Engine;

/// <summary>Sends requests over HTTP. Answers come on the main thread.</summary>
sealed class Web(MainThread mainThread) : IWeb
{
    public bool IsOnline => true;

    public WebCall Send(WebRequest request) => throw new NotImplementedException($"{request} {mainThread}");
}
