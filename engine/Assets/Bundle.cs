namespace Engine;

/// <summary>A downloaded package of trees, records, pictures, texts and sounds.</summary>
public sealed class Bundle(string name)
{
    public string Name => name;

    public T? Find<T>(string name) where T : class => throw new NotImplementedException();

    public IReadOnlyList<T> All<T>() where T : class => throw new NotImplementedException();

    public void Close(bool keepObjects) => throw new NotImplementedException();
}
