namespace Engine;

/// <summary>Answers requests in tests. What no <see cref="On"/> answers is a connection error.</summary>
public sealed class FakeWeb : IWeb
{
    public bool IsOnline { get; set; } = true;

    public IReadOnlyList<WebRequest> Requests => throw new NotImplementedException();

    public void On(string verb, string url, Func<WebRequest, WebAnswer> answer, double delay = 0) => throw new NotImplementedException();

    public WebCall Send(WebRequest request) => throw new NotImplementedException();
}
