namespace Engine;

public interface ITemplate<out T>
{
    /// <summary>Stable for the run.</summary>
    int Id { get; }

    string Name { get; }

    /// <summary>One tree made on first use, only to be read.</summary>
    T Sample { get; }

    T Create();
}
