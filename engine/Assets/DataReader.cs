namespace Engine;

/// <summary>Reads the members of one entry of a downloaded tree.</summary>
public sealed class DataReader
{
    public string Text(string member) => throw new NotImplementedException();

    public float Number(string member) => throw new NotImplementedException();

    public bool Flag(string member) => throw new NotImplementedException();

    public Color Color(string member) => throw new NotImplementedException();

    public Sprite? Sprite(string member) => throw new NotImplementedException();

    public ITemplate<T>? Template<T>(string member) where T : Component => throw new NotImplementedException();

    public T? Part<T>(string member) where T : class => throw new NotImplementedException();

    public Action? Handler(string member) => throw new NotImplementedException();

    public void Offer(string name, Action handler) => throw new NotImplementedException();
}
