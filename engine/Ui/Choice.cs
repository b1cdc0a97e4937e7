namespace Engine;

/// <summary>One of several texts, picked from a list that opens.</summary>
public sealed class Choice : Control
{
    public IReadOnlyList<string> Options { get; set; } = [];

    public int Value { get; set; }

    public Action<int>? Changed { get; set; }

    /// <summary>Sets it without <see cref="Changed"/>.</summary>
    public void SetQuietly(int value) => throw new NotImplementedException();
}
