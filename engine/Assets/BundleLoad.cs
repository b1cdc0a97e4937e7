namespace Engine;

public sealed class BundleLoad
{
    public float Progress => throw new NotImplementedException();

    public Task<WebAnswer> Answer => throw new NotImplementedException();

    public Bundle? Bundle => throw new NotImplementedException();
}
